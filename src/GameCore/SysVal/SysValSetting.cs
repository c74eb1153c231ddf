using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore;

/// <summary>A tunable number of the game; whoever reads the id knows the form of its text.</summary>
[XmlSettingFile("sysval.xml")]
public partial class SysValSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")]
    public uint Id;

    [XmlAttribute("sp_val")]
    public string pSpVal = "";

    [XmlIgnore]
    public uint Index => Id;

    public bool OnLoadFinished()
    {
        if (Id == 0)
            return false;
        if (BadgeValueGroups.MustBeNumber(Id) && !NumberText.TryParse<float>(pSpVal, out _))
            throw new ArgumentException($"{this}.Id value can't convert to float.");
        return true;
    }

    public override string ToString() => $"[SysVal#{Id} {{ }}]";
}
