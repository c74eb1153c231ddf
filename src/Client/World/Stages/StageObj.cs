/*
 * Fills one entry of a stage list from the stage's setting and the player's record of it. SetData
 * does all the work: it reads the record, works out whether the stage is open and has attempts
 * left, writes the texts, and sets both buttons. Calling it again replaces the texts and the click
 * handlers.
 */
using Assets.Modules.Characters;
using Assets.Modules.Maps;
using Assets.Modules.ServerValues;
using GameCore;
using GameCore.MapGameCore;
using GameCore.ServerValuesGameCore;
using Vyr.Engine;
using Vyr.World;

namespace MapSpace;

/// <summary>A stage in a list: what it costs, how far the player has got in it, and why it can't be entered, if it can't.</summary>
public sealed class StageObj : GameComponent
{
    private const uint LevelString = 2939;
    private const uint AttemptsString = 2911;
    private const uint StoryString = 2936;
    private const uint DifficultString = 2937;
    private const uint ClosedString = 2938;
    private const uint NoAttemptsString = 3102;
    private const uint NeededLevelString = 1620;

    [Wired] private Button Button = null!;
    [Wired] private Image StageIcon = null!;
    [Wired] private Text StageName = null!;
    [Wired] private Text RecommondLv = null!;
    [Wired] private Text StageTypeVal = null!;
    [Wired] private Text AtkCount = null!;
    [Wired] private Text LimitLv = null!;
    [Wired] private Text CostAP = null!;
    [Wired] private SceneObject Clear = null!;

    /// <summary>Covers a stage that can't be entered now; a press on it says why.</summary>
    [Wired] private Button Block = null!;

    private readonly MapManager m_MapManager = Service<MapManager>();
    private readonly Character m_Character = Service<Character>();

    /// <param name="clicked">What a press on the stage does.</param>
    public void SetData(StageSetting stage, Action clicked)
    {
        var record = m_MapManager.GetStage(stage.Id);
        var isOpen = m_MapManager.StageIsOpen(stage.Id, m_Character, IgnoreLevel: false);
        // The count is capped at the limit so that the subtraction can't go below zero: with a
        // limit of 3 and 5 clears, 3 - 3 leaves 0.
        var attempts = stage.LaunchTimeLimit - Math.Min(record?.ClearCnt ?? 0, stage.LaunchTimeLimit);
        // A limit of 0 means unlimited, and attempts is 0 then too, so the limit has to be checked
        // as well.
        var isUsedUp = stage.LaunchTimeLimit != 0 && attempts == 0;
        StageIcon.Load(stage.IconPath());
        StageName.Content = stage.Name;
        RecommondLv.Content = string.Format(Settings.GetString(LevelString), stage.RecommendLv);
        StageTypeVal.Content = stage.StageType switch
        {
            StageType._Difficult => Settings.GetString(DifficultString),
            StageType.Main_Simple => Settings.GetString(StoryString),
            _ => "",
        };
        AtkCount.Content = stage.LaunchTimeLimit == 0 ? "" : string.Format(Settings.GetString(AttemptsString), attempts, stage.LaunchTimeLimit);
        // Stays empty once the player's level reaches the limit.
        LimitLv.Content = m_Character.Level >= stage.LimitLv ? "" : string.Format(Settings.GetString(NeededLevelString), stage.LimitLv);
        CostAP.Content = $"{GetCost(stage)}";
        Clear.Active = record is { Rate: not 0 };
        Button.Clicked = clicked;
        Block.Object.Active = !isOpen || isUsedUp;
        // A closed stage is reported as closed even if its attempts are also used up.
        Block.Clicked = () => SimpleTipObj.Create(Settings.GetString(isOpen ? NoAttemptsString : ClosedString));
    }

    /// <summary>
    /// The stamina shown for one battle, with the server's bonus for this stage type at the current
    /// server time. A factor of 0 counts as 1, and the cast drops the fraction: a factor of 0.5 on
    /// a cost of 15 gives 7.
    /// </summary>
    private static int GetCost(StageSetting stage)
    {
        var now = Service<ServerTimeManager>().ServerTime;
        var factor = (float)Service<ServerValueManager>().GetServerSet(ServerSetData.Type.StageApBonus, stage.StageType, now);
        return (int)((factor == 0 ? 1 : factor) * stage.CostAp);
    }
}
