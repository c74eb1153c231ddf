/*
 * Writes one player's arena record into the view, with the tier drawn by TierView. Everything
 * depends on the tier being found, so SetData looks it up before it touches any text.
 */
using GameCore.PvpGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace PvpSpace;

/// <summary>A player's portrait, tier, and all wins and losses.</summary>
public sealed class PersonalRecordDetail : GameComponent
{
    [Wired] private CommonHeroPicSet HeroPicSet = null!;
    [Wired] private Text m_CharacterName = null!;
    [Wired] private TierView Tier = null!;
    [Wired] private Text TotalScareVal = null!;
    [Wired] private Text WinTimesVal = null!;
    [Wired] private Text ComboWinVal = null!;
    [Wired] private Text AtkWinVal = null!;
    [Wired] private Text AtkLoseVal = null!;
    [Wired] private Text DefWinVal = null!;
    [Wired] private Text DefLoseVal = null!;

    public void SetData(MonsterPvpPlayerData? record)
    {
        // FindTier logs a null record or a missing tier itself. Returning here leaves the earlier
        // contents standing.
        if (record == null || Settings.FindTier(record) is not { } tier)
            return;
        // A missing hero is only logged; the picture stays as it was and the rest is still filled
        // in.
        if (Settings.Heros.Find(record.MainHeroId) is { } hero)
            HeroPicSet.SetPic(hero, from: CommonHeroPicSet.FromType.PersonalRecordDetail);
        else
            EngineLog.Error($"{record.Name} PVPData Not Set MainHero");
        m_CharacterName.Content = record.Name;
        Tier.Show(record, tier);
        TotalScareVal.Content = $"{record.Honor}";
        WinTimesVal.Content = AtkWinVal.Content = $"{record.AtkWinCnt}";
        ComboWinVal.Content = $"{record.ContinueAtkWinCnt}";
        // Losses are not stored but derived: 10 attacks with 7 wins give 3. Defences work the same
        // way below.
        AtkLoseVal.Content = $"{record.AtkCnt - record.AtkWinCnt}";
        DefWinVal.Content = $"{record.DefWinCnt}";
        DefLoseVal.Content = $"{record.DefCnt - record.DefWinCnt}";
    }
}
