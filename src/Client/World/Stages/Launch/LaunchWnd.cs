using System.Collections;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using Assets.Modules.Shops;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;
using Vyr.World;

namespace MapSpace;

/// <summary>Presents a stage before its battle, and starts that battle or a sweep.</summary>
[Window("GUI/Stage/LaunchWnd")]
public sealed partial class LaunchWnd : SlowPopup
{
    [Wired] private Button ReturnBtn = null!;
    [Wired] private Button LaunchBtn = null!;
    [Wired] private Text CostAp = null!;

    private readonly MapManager m_MapManager = Service<MapManager>();
    private StageSetting? m_StageSetting;
    private uint m_TargetMaterialItemId;

    /// <summary>Shows the stage, in the window that is open already if there is one.</summary>
    /// <param name="targetMaterialItemId">The item that the player is looking for, which a sweep counts.</param>
    public static LaunchWnd? Open(StageSetting? stage, uint targetMaterialItemId = 0)
    {
        var window = WindowHost.Find<LaunchWnd>() ?? WindowHost.Open<LaunchWnd>();
        window?.SetData(stage, targetMaterialItemId);
        return window;
    }

    /// <summary>For lists of stages: the same, unless the stage's attempts are used up, which the player is told.</summary>
    public static LaunchWnd? CheckAndOpen(StageSetting stage, uint targetMaterialItemId = 0) =>
        StageExtensions.CheckStage(stage, Service<MapManager>()) ? Open(stage, targetMaterialItemId) : null;

    /// <inheritdoc cref="StageData.ReadGoals"/>
    public static Dictionary<int, bool> GetOpinion(string? OpinionPass) => StageData.ReadGoals(OpinionPass);

    private void ForgetStage() => (m_StageSetting, m_TargetMaterialItemId) = (null, 0);

    public void SetData(StageSetting? stageSetting, uint targetMaterialItemId)
    {
        if (stageSetting == null)
        {
            EngineLog.Error("stage sttting is null");
            Empty();
            return;
        }

        m_StageSetting = stageSetting;
        m_TargetMaterialItemId = targetMaterialItemId;
        UpdatePage();
    }

    /// <summary>While the guide leads to the battle, the window can't be closed, and doesn't look as if it could.</summary>
    public void StayForGuide()
    {
        StartRoutine(OfferReturnLater());

        IEnumerator OfferReturnLater()
        {
            ReturnBtn.Object.Active = false;
            yield return Wait.While(() => TutorialWnd.Instance != null);
            ReturnBtn.Object.Active = true;
        }
    }

    public void UpdateCostAP()
    {
        if (m_StageSetting == null)
            return;
        CostAp.Content = $"{m_StageSetting.GetCostAp()}";
        CostAp.Color = Stamina.Now < m_StageSetting.CostAp ? new Color(1, 0, 0) : Color.White;
    }

    /// <summary>Asks for the battle; the main screen takes the answer from there.</summary>
    public void Launch()
    {
        // A launch needs the full cost at hand, whatever an event takes off.
        if (m_StageSetting is not { } stage || MainScreen.Instance?.CheckrefershTime() == true || !Stamina.Check(stage.CostAp))
            return;
        var type = stage.StageType == StageType.History ? BattleType.History : BattleType.Normal;
        Ask<M2C_BattleStart>(() => m_MapManager.SendBattleStart(stage.Id, type), _ => Close());
    }

    protected override void OnCreated()
    {
        ReturnBtn.Clicked = Close;
        LaunchBtn.Clicked = Launch;
        SkipBtn.Clicked = OpenSkipWnd;
        ChallengeBtn.Clicked = OpenChallenge;
        Listen(Service<ShopManager>().BuyShopItemSucceed, UpdateCostAP);
        Listen(Service<ItemManager>().AfterUseItemSucceed, _ => UpdateCostAP());
    }
}
