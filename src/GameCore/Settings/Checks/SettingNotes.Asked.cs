/*
 * Finds rows that the game asks for by a number from its enums and that the tables lack, and
 * system values whose text can't be read in the form they need. FindLostRows joins both kinds of
 * notes: Asked goes from the enums to the tables, while the query on SysValS goes from the rows to
 * the enum and tests each text with what FormOf returns. Both leave out the system values that
 * IsUnread names.
 */
using System.Globalization;
using GameCore.ExploresGameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using static GameCore.SysValSetting;

namespace GameCore;

/// <remarks>Rows that code asks for by number, and the system values among them that it can't read: these count as 0.</remarks>
public static partial class SettingNotes
{
    /// <summary>For these nobody asks, such as an older way to catch monsters.</summary>
    private static bool IsUnread(ID id) => id is ID.GuildMsgAskItemCD or ID.GuildMsgMaxAskItemNum or ID.DailyMaxDonateNum
        or ID.GuildAutoTransLeaderTime or ID.HeroMaxSp or ID.GuildWarRankingUpdateTime or ID.SendHeroFragGuildCoin
        or (>= ID.ShopkeeperTalk_Charge and <= ID.Setting_Default_VOICEVol) or ID.BadgeSSR_Value9_GroupAProb or ID.BadgeSSR_Value9_GroupBProb
        or (>= ID.MonsterCatchDifficultOffset_SSR and <= ID.MonsterCatchBaseProb);

    /// <summary>
    /// A system value without a row is noted by Asked, and one whose row has an unreadable text by
    /// the query at the end. IsDefined keeps out rows whose number is not in ID: FormOf would take
    /// them for whole numbers and report any other text in them.
    /// </summary>
    private static IEnumerable<string> FindLostRows(GameSettingContext tables) =>
    [
        .. Asked("item.xml", Enum.GetValues<ItemDefine.ItemID>(), Has(tables.Items)),
        .. Asked("shop.xml", Enum.GetValues<ShopId>(), Has(tables.Shops)),
        .. Asked("sysval.xml", Enum.GetValues<ID>().Where(id => !IsUnread(id)), Has(tables.SysValS)),
        .. from value in tables.SysValS
           let id = (ID)value.Id
           where Enum.IsDefined(id) && !IsUnread(id)
           let form = FormOf(id)
           where !form.CanRead(value.pSpVal)
           select $"{SettingDataException.PlaceOf(value)} ({id}): '{value.pSpVal}' is no {form.Name}.",
    ];

    /// <summary>
    /// Convert throws for a negative value, so the enums passed here must stay at 0 or above. If
    /// two names in an enum share a number without a row, that number is noted twice.
    /// </summary>
    private static IEnumerable<string> Asked<TId>(string file, IEnumerable<TId> ids, Func<uint, bool> exists)
        where TId : struct, Enum =>
        from id in ids
        let number = Convert.ToUInt32(id, CultureInfo.InvariantCulture)
        where !exists(number)
        select $"{file} #{number} ({id}): there is no such row, and the game asks for it.";

    /// <summary>
    /// An id without an arm must hold a whole number, so there "15" passes and "1.5" is reported. A
    /// new id that may have a fraction needs an arm of its own. The ranges go by the numbers in ID,
    /// so a member placed between their ends takes on their form.
    /// </summary>
    private static (string Name, Func<string, bool> CanRead) FormOf(ID id) => id switch
    {
        ID.DefaultRefreshTime => ("time", text => GameSettingContext.TryGetParseTimeSpan(text, out _)),
        ID.Explore1NeedTime or ID.Explore2NeedTime or ID.Explore3NeedTime =>
            ("time such as 4 (hours) or 0:30", text => ExploreRules.ReadNeedTime(text) > TimeSpan.Zero),
        ID.ApRecoveryTime => ("number above 0", text => NumberText.TryParse(text, out float minutes) && minutes > 0),
        ID.MonsterStarAddAble or ID.CritDamageScal or ID.FloorScale or ID.FloorCriScale
            or (>= ID.NormalAttrWeak and <= ID.LightDarkAttrWeak) or (>= ID.BadgeEffect_HpSmall and <= ID.BadgeEffect_BadgeSkillLessCD) =>
            ("number", text => NumberText.TryParse<float>(text, out _)),
        _ => ("whole number", text => int.TryParse(text, CultureInfo.InvariantCulture, out _)),
    };
}
