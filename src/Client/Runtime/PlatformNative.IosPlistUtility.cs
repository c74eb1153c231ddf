using System.Xml;
using System.Xml.Linq;
using Vyr.Engine;

namespace Vyr.Runtime;

public partial class PlatformNative
{
    /// <summary>Reads the property lists that lie with the program.</summary>
    public static class IosPlistUtility
    {
        private const string DataFolder = "/Data";

        /// <param name="value">What went wrong, if the answer is false.</param>
        public static bool TryReadPlistStringValue(out string value, string key, string fileName)
        {
            var folder = AppFolders.Shipped;
            if (folder.EndsWith(DataFolder, StringComparison.OrdinalIgnoreCase))
                folder = folder[..^DataFolder.Length];
            try
            {
                // Such lists name a grammar on the web, which nobody needs to fetch.
                using var file = File.OpenRead(Path.Combine(folder, fileName));
                using var reader = XmlReader.Create(file, new XmlReaderSettings { DtdProcessing = DtdProcessing.Ignore });
                var name = XDocument.Load(reader).Root?.Element("dict")?.Elements("key").FirstOrDefault(entry => entry.Value == key);
                value = name?.ElementsAfterSelf().FirstOrDefault()?.Value ?? throw new KeyNotFoundException("The list has no such key.");
                return true;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException or XmlException or KeyNotFoundException)
            {
                EngineLog.Error($"ReadPlistStringValue failed: {error.Message}");
                value = $"(Error '{key}'@'{fileName}': {error.Message})";
                return false;
            }
        }
    }
}
