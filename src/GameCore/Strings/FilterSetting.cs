using Norv.Settings;

namespace GameCore;

/// <summary>A word that is masked in what players write.</summary>
[XmlSettingFile("filter.xml")]
public class FilterSetting : StringSettingBase<FilterSetting>;
