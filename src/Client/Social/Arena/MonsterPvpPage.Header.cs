/*
 * Fills the card from one server record. SetData also stores the record in m_PvpPlayerData, which
 * the tabs, the detail window and the defence routine read later, and passes it on to the
 * opponents' page.
 */
using Assets.Modules.Characters;
using GameCore;
using GameCore.PvpGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace PvpSpace;

// The card with the player's standing.
public sealed partial class MonsterPvpPage
{
    private const uint DefenceString = 8253;

    [Wired] private Image MainHeroIcon = null!;
    [Wired] private DigitImages LvAnchor = null!;
    [Wired] private TierView Tier = null!;
    [Wired] private Text TotalHonor = null!;
    [Wired] private Text WinCount = null!;
    [Wired] private Text ContinueWinCount = null!;
    [Wired] private Text AtkWinPercent = null!;
    [Wired] private Text DefWinPercent = null!;
    [Wired] private SceneObject SetPvpDefText = null!;

    private readonly Character m_Character = Service<Character>();
    private MonsterPvpPlayerData? m_PvpPlayerData;

    public void SetData(MonsterPvpPlayerData? record)
    {
        // Without a tier nothing changes: the card and the stored record stay as they were.
        if (Settings.FindTier(record) is not { } tier)
            return;
        m_PvpPlayerData = record!;
        MainHeroIcon.Load(Settings.Heros.Find(m_Character.SetHeroSettingId)?.IconPath());
        LvAnchor.Show(m_Character.Level);
        Tier.Show(record!, tier);
        TotalHonor.Content = $"{record!.Honor}";
        WinCount.Content = $"{record.AtkWinCnt}";
        ContinueWinCount.Content = $"{record.ContinueAtkWinCnt}";
        AtkWinPercent.Content = Rate(record.AtkWinCnt, record.AtkCnt);
        DefWinPercent.Content = Rate(record.DefWinCnt, record.DefCnt);
        // While inactive, that page misses the record; Switch hands it over when the page returns.
        if (monsterPkPage.Object.Active)
            monsterPkPage.SetData(record);
        SetPvpDefText.Active = !record.HasDefence();
        EditDefPartyBtn.Caption = Settings.Strings.Format(DefenceString, record.DefPartyDatas?.Length ?? 0, PvpDefine.MaxMonsterPvpPartyCount);
    }

    /// <summary>
    /// Without the test for zero, 0 of 0 would show as NaN. For example, 2 wins in 3 fights give
    /// 66.67%, and 1 in 2 gives 50%.
    /// </summary>
    private static string Rate(uint wins, uint fights) => $"{(fights == 0 ? 0 : (float)Math.Round((float)wins / fights * 100, 2)):G7}%";
}
