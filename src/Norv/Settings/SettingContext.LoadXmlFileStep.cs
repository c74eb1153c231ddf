namespace Norv.Settings;

public abstract partial class SettingContext
{
    /// <summary>One XML file of the context; the walker fetches its content and calls one of the two callbacks.</summary>
    public readonly struct LoadXmlFileStep(
        int total, int index, string fileName, Action<Stream> loadXmlStream, Action<string> loadXml)
    {
        public readonly int Total = total;
        public readonly int Index = index;
        public readonly string FileName = fileName;
        public readonly Action<Stream> LoadXmlStream = loadXmlStream;
        public readonly Action<string> LoadXml = loadXml;
    }
}
