namespace Norv.Settings;

public partial class XmlSettingSerializer
{
    /// <summary>A whole table document.</summary>
    public class Template<TSetting>
    {
        public TSetting[]? Settings;
    }
}
