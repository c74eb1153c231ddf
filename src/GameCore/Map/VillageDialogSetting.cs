/*
 * Holds one piece of village talk under its id, with the ids of further dialogs in NextDialogs,
 * which is empty when none are given.
 */
using System.Xml.Serialization;
using Norv.Settings;

namespace GameCore.MapGameCore;

/// <summary>What a figure of a village says.</summary>
[XmlSettingFile("village_dialog.xml")]
public class VillageDialogSetting : IIndexableSettingEntry<uint>
{
    [XmlAttribute("id")] public uint Id;
    [XmlAttribute("hero_id")] public uint HeroId;
    [XmlAttribute("name")] public string TalkName = "";
    [XmlAttribute("dialog_type")] public DialogType dialogType;
    [XmlAttribute("next_dialog")] public uint[] NextDialogs = [];
    [XmlAttribute("talk")] public string Talk = "";

    [XmlIgnore]
    public uint Index => Id;

    /// <summary>
    /// Refuses id 0, which is also what a missing attribute leaves.
    /// </summary>
    public bool OnLoadFinished() => Id != 0;

    public override string ToString() => $"[stage#{Id} ]";
}
