using Assets.Modules.Badges;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Units;

namespace HeroSpace;

/// <summary>Shows what a badge's next level brings, and strengthens it as often as the player likes.</summary>
public sealed class StrengthenBadgeWnd : GameComponent
{
    [Wired] private Image BadgeIconVal = null!;
    [Wired] private Text BadgeNameVal = null!;
    [Wired] private Text BeforeLevel = null!;
    [Wired] private Text AfterLevel = null!;
    [Wired] private SceneObject NextArea = null!;
    [Wired] private CellGroup AbleGrid = null!;
    [Wired] private CostArea CostArea = null!;
    [Wired] private Text Tip = null!;
    [Wired] private Button StrengthenBtn = null!;
    [Wired] private Button BackBtn = null!;
    [Wired] private Button BlockBtn = null!;
    [Wired(".")] private PopupFade Fade = null!;

    private readonly BadgeManager BadgeManager = Service<BadgeManager>();
    private BHero _hero = null!;
    private Guid _badge;

    public static void Create(BHero hero, Guid badge)
    {
        var window = Layouts.Open<StrengthenBadgeWnd>("GUI/Hero/StrengthenBadgeWnd", MainScreen.Instance?.StatusAreaWnd);
        (window._hero, window._badge) = (hero, badge);
        window.UpdatePage();
    }

    protected override void OnCreated()
    {
        BackBtn.Clicked = BlockBtn.Clicked = () => Fade.Close();
        StrengthenBtn.Clicked = () =>
        {
            // The answer opens it again.
            StrengthenBtn.IsInteractable = false;
            BadgeManager.SendStrengthenBadge(_badge);
        };
        Listen(BadgeManager.recvStrengthenBadge, RecvStrengthenBadge);
    }

    private void RecvStrengthenBadge(M2C_StrengthenBadge reply) => UpdatePage();

    private void UpdatePage()
    {
        if (!BadgeManager.TryGet(_badge, out var badge))
            return;
        var cost = BadgeCost.Of(badge, Settings);
        BadgeIconVal.Load($"IconBadge/{badge.GetSetting(Settings)?.PicName}");
        BadgeNameVal.Content = badge.GetGroupSetting(Settings)?.Name ?? "";
        BeforeLevel.Content = $"+{badge.Level}";
        AfterLevel.Content = $"+{badge.Level + 1}";
        NextArea.Active = CostArea.Object.Active = cost.Material != null;
        AbleGrid.Show<AbleListObj, AbleEntry>(badge.GetAbles(Settings, showsNext: cost.Material != null), (row, able) => row.SetData(able, _hero));
        if (cost.Material != null)
            CostArea.SetData(cost.Material, cost.Have, cost.Need, cost.Money);
        Tip.Content = cost.Problem == 0 ? "" : Settings.GetString(cost.Problem);
        StrengthenBtn.IsInteractable = cost.Problem == 0;
    }
}
