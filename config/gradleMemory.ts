import { type ConfigPlugin, withGradleProperties } from 'expo/config-plugins';

/** The check at the end of a release build needs more than the usual 2 GB and 512 MB. */
const withGradleMemory: ConfigPlugin = (config) =>
  withGradleProperties(config, ({ modResults, ...rest }) => ({
    ...rest,
    modResults: modResults.map((line) =>
      line.type === 'property' && line.key === 'org.gradle.jvmargs'
        ? { ...line, value: '-Xmx4g -XX:MaxMetaspaceSize=1g' }
        : line,
    ),
  }));

export default withGradleMemory;
