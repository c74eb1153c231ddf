/*
 * Fills the screen from the server's reply and the stage's settings while nothing moves yet. Fill
 * calls one method for each region; ShowParty and ShowDrops also build the cards and drops that
 * the later shows walk through in list order. The player's level, experience and money are shown
 * as they were before the battle, and _playerExp keeps the way to the new ones for the count-up.
 */
using Assets.Modules.Coins;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.Units;
using Vyr.World;

namespace BattleSpace;

// What the screen shows of the server's answer, before anything moves.
public sealed partial class BattleResult
{
    /// <summary>How many fit into the row at their full size.</summary>
    private const int MostDrops = 10;

    /// <summary>
    /// Heroes first, then monsters. An index here is also the card's place in the row.
    /// </summary>
    private readonly List<UnitInfo> UnitInfos = [];
    private readonly List<DropObj> m_DropObjs = [];

    [Wired] private Text StageText = null!;
    [Wired] private SceneObject ApTittle = null!;
    [Wired] private SceneObject BpTittle = null!;
    [Wired] private SceneObject GuildWarTicketTittle = null!;
    [Wired] private Text CostAP = null!;
    [Wired] private Image AccountHeroPic = null!;
    [Wired] private Text PlayerName = null!;
    [Wired] private DigitImages PlayerLevel = null!;
    [Wired] private Slider ExpBarFill = null!;
    [Wired] private Text MoneyText = null!;
    [Wired] private Text PointText = null!;
    [Wired] private SceneObject UnitRow = null!;
    [Wired] private SceneObject DropAndOpinionWnd = null!;
    [Wired] private SceneObject GoalPane = null!;
    [Wired] private CellGroup RewardArea = null!;
    [Wired] private Text WayBack = null!;
    [Wired] private SceneObject DropObjArea = null!;
    [Wired] private SceneObject NoDrops = null!;
    [Wired] private Template UnitInfoPrefab = null!;
    [Wired] private Template DropObjPrefab = null!;

    /// <summary>
    /// Made by ShowPlayer. ShowAccount reads it, so it must exist before the first call.
    /// </summary>
    private ExpCount _playerExp = null!;

    public void SetPlayerLevel(int level) => PlayerLevel.Show(level);

    private void Fill(StageSetting stage)
    {
        ShowStage(stage);
        ShowButtons(stage);
        ShowPlayer();
        ShowParty();
        ShowGoals(stage);
        ShowDrops();
    }

    private void ShowStage(StageSetting stage)
    {
        StageText.Content = stage.Name;
        // The guild war comes first and shows a fixed cost of 1, whatever the stage says.
        // Otherwise a stage with CostAp below 1 is taken to cost BP: CostAp 0 and CostBp 3 show 3
        // under BpTittle.
        var (caption, cost) = _reply.battleType == BattleType.GuildWar ? (GuildWarTicketTittle, 1)
            : stage.CostAp < 1 ? (BpTittle, stage.CostBp)
            : (ApTittle, stage.CostAp);
        caption.Active = true;
        CostAP.Content = $"{cost}";
    }

    private void ShowPlayer()
    {
        // Name and picture come from the old data, while the level and experience of both sides go
        // into _playerExp.
        var (before, after) = (_reply.OldCharacterData!, _reply.UpdateCharacterData!);
        AccountHeroPic.Load(Settings.Heros.Find(before.SetHeroSettingId)?.IconPath());
        PlayerName.Content = before.Name;
        PointText.Content = $"{Service<CoinManager>().TotalHavePoint:N0}";
        _playerExp = new(ExpCount.Costs(Settings, row => row.CharExp), before.Level, before.Exp, after.Level, after.Exp);
        ShowAccount(_reply.OldCoinData!.Money);
    }

    private void ShowAccount(long money)
    {
        SetPlayerLevel(_playerExp.Level);
        ExpBarFill.Value = _playerExp.Fill;
        MoneyText.Content = $"{money:N0}";
    }

    private void ShowParty()
    {
        // Old and new states are matched by Id, in the order of the old list. A unit that is
        // missing on either side gets no card, and a missing list counts as empty.
        foreach (var (before, after) in (_reply.OldHeros ?? []).Join(_reply.UpdateHeros ?? [], hero => hero.Id, hero => hero.Id, ValueTuple.Create))
            AddCard().SetData(before, after, ExpOf(before.Id));
        foreach (var (before, after) in (_reply.OldMonsters ?? []).Join(_reply.UpdateMonsters ?? [], pet => pet.Id, pet => pet.Id, ValueTuple.Create))
            AddCard().SetData(before, after, ExpOf(before.Id));

        // The row stands in the middle, and shrinks when the party is too large for the screen.
        var scale = Math.Min(1, MostCards / Math.Max(UnitInfos.Count, 1));
        // With 7 cards the places run from -185 to 943, so the middle is 379 and the scale 6.6 /
        // 7, about 0.94; the frame then moves to about -357.
        var middle = (PlaceOfCard(0).X + PlaceOfCard(UnitInfos.Count - 1).X) / 2;
        // The parent is scaled and shifted, not UnitRow itself, because UnitRowTweenP later moves
        // UnitRow between zero and Aside and would undo the centring.
        var frame = UnitRow.Parent!;
        (frame.LocalScale, frame.LocalPosition) = (new(scale, scale, 1), frame.LocalPosition with { X = -middle * scale });

        // A unit's own entry wins if its Exp is not 0; without an entry, or with 0, the unit shows
        // the experience common to the party.
        int ExpOf(Guid id) => _reply.GetIndependentExp?.FirstOrDefault(entry => entry.Id == id) is { Exp: not 0 } own ? own.Exp : _reply.GetHeroExp;
    }

    private UnitInfo AddCard()
    {
        var card = UnitInfoPrefab.Copy<UnitInfo>(UnitRow);
        // Waits at the start of the slide, from which ShowAddResource brings it to its place.
        card.SkipTweenPosition(CardStart);
        card.TopLevel = _reply.UpdateCharacterData!.Level;
        UnitInfos.Add(card);
        return card;
    }

    private void ShowGoals(StageSetting stage)
    {
        var goals = stage.GetGoals(Settings, _reply.UpdateStageData);
        var before = LaunchWnd.GetOpinion(_reply.OldStageData!.OpinionPass);
        goals.Reverse();
        GoalPane.Active = goals.Count > 0;
        WayBack.Content = stage.GetWayBack(_reply.UpdateStageData);
        WayBack.Object.Active = WayBack.Content.Length > 0;
        // A goal is newly passed if it is passed now and was not before the battle. The old state
        // is looked up by the goal's Index, so reversing the list does not disturb the match.
        RewardArea.Show<OptionObj, StageGoal>(goals, (row, goal) => row.SetData(goal.Setting, goal.IsPassed, goal.IsPassed && !before.GetValueOrDefault(goal.Index)));
    }

    /// <summary>Items first, then captured monsters. The row shrinks when they are too many.</summary>
    private void ShowDrops()
    {
        foreach (var reward in ResultScreens.RewardsOf(_reply))
            AddDrop().SetData(Settings.Items.Find(reward.ItemId), reward.Count, IsPass: false, IsNewPass: false, IsNeedHide: true);
        foreach (var monster in _reply.GetNewMonsters ?? [])
            AddDrop().SetData(Settings.Monsters.Find(monster));
        NoDrops.Active = m_DropObjs.Count == 0;
        // 12 drops give 10 / 12, about 0.83. The cast to float matters: whole numbers would give 0
        // here. The lower bound of 1 avoids dividing by zero when nothing dropped.
        var scale = Math.Min(1, MostDrops / (float)Math.Max(m_DropObjs.Count, 1));
        DropObjArea.LocalScale = new(scale, scale, 1);
    }

    private DropObj AddDrop()
    {
        var drop = DropObjPrefab.Copy<DropObj>(DropObjArea);
        // Asked before the drop joins the list, so the count is its own index: 0 to 4 get true,
        // the later ones false.
        drop.OfferTip(bLeft: m_DropObjs.Count < MostDrops / 2);
        m_DropObjs.Add(drop);
        return drop;
    }
}
