using Norv.Settings;

namespace GameCore;

/// <summary>A word that names must not contain.</summary>
[XmlSettingFile("reserved.xml")]
public class ReservedSetting : StringSettingBase<ReservedSetting>;
