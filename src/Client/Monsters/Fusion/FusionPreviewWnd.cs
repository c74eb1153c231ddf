/*
 * Shows what two monsters may become, which skills they bring and what the fusion costs, and sends
 * the request once the player agrees. Open hands the pair to SetData, which fills both grids from
 * FusionOutlook and builds the confirm handler around that same pair. Confirming leads through
 * AlertYesNo, and its okFunc asks the server.
 */
using Assets.Modules.Battle;
using Assets.Modules.Monsters;
using GameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>The last look before a fusion: what the pair is known to give, the skills that it brings, and the price.</summary>
[Window("GUI/Fusion/FusionPreviewWnd")]
public sealed class FusionPreviewWnd : Popup
{
    private const uint RiskString = 2294;
    private const uint QuestionString = 2296;
    private const uint CostString = 2397;
    private const uint NewbornString = 2398;

    [Wired] private Button ReturnBtn = null!;
    [Wired] private Button ConfirmBtn = null!;
    [Wired] private CellGroup MonsterGrid = null!;
    [Wired] private CellGroup SkillGrid = null!;
    [Wired] private SceneObject NoSkills = null!;
    [Wired] private Text CostMoney = null!;
    [Wired] private Text TipVal = null!;
    [Wired] private Text Risk = null!;

    public static FusionPreviewWnd? Instance => WindowHost.Find<FusionPreviewWnd>();

    public static void Open(BHero first, BHero second) => WindowHost.Open<FusionPreviewWnd>()?.SetData(first, second);

    protected override void OnCreated() => ReturnBtn.Clicked = Close;

    private void SetData(BHero firstUnit, BHero secondUnit)
    {
        // Both units must carry a dbMonster: the operator checks nothing, and reading the ids
        // below would fail without one.
        var (first, second) = (firstUnit.dbMonster!, secondUnit.dbMonster!);
        var cost = MonsterFusion.GetCost([first, second], Settings);
        CostMoney.Content = $"{cost}";
        TipVal.Content = Settings.Strings.Format(CostString, cost);
        // The list may hold null. The cells accept it, and it alone switches on the risk text
        // further down.
        var results = FusionOutlook.GetResults(first.SettingId, second.SettingId, Service<FusionLogManager>(), Settings);
        MonsterGrid.Show<FusionPreviewMonsterObj, MonsterSetting?>(results, (cell, kind) => cell.SetData(kind));
        var skills = FusionOutlook.GetSkills([first, second], Settings);
        SkillGrid.Show<FusionPreviewSkillObj, SkillSetting>(skills, (cell, skill) => cell.SetData(skill));
        NoSkills.Active = skills.Count == 0;
        // It says the same of every pair, or trying pairs here would find the recipes for nothing.
        Risk.Content = results.Contains(null) ? Settings.GetString(RiskString) : "";
        // The red text joins risk, newborn note and losses with spaces. If Risk is empty, the text
        // would begin with a space, which Trim takes away.
        ConfirmBtn.Clicked = () => AlertYesNo.Create(
            null, Settings.Strings.Format(QuestionString, MonsterNames.Of([firstUnit, secondUnit])),
            okFunc: () => this.OrNone()?.Ask<M2C_MonsterFusion>(() => Service<MonsterManager>().SendMonsterFusion(first.Id, second.Id)),
            redText: $"{Risk.Content} {Settings.GetString(NewbornString)} {MonsterLoss.Describe([firstUnit, secondUnit])}".Trim());
    }
}
