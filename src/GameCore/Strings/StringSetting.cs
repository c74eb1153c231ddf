using Norv.Settings;

namespace GameCore;

/// <summary>A text that players see.</summary>
[XmlSettingFile(FileName)]
public class StringSetting : StringSettingBase<StringSetting>
{
    public const string FileName = "string.xml";

    /// <summary>Units and currencies whose names are strings.</summary>
    public enum UNIT : byte
    {
        NULL = 0,
        PAY_POINT = 1,
        FREE_POINT = 2,
        MONEY = 3,
        LINK = 4,
        HERO_POINT = 5,
        ACHIEVEMENT = 6,
        BONUS_POINT = 7,
        GUILD_COIN = 8,
        PVP_COIN = 9,
        SOUL_COIN = 10,
    }
}
