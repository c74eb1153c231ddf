using Assets.Modules.Badges;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>Shows what a badge's next level brings, and strengthens it as often as the player likes.</summary>
[Window("GUI/Hero/StrengthenBadgeWnd")]
public sealed class StrengthenBadgeWnd : Popup
{
    [Wired] private Image BadgeIconVal = null!;
    [Wired] private Text BadgeNameVal = null!;
    [Wired] private Text BeforeLevel = null!;
    [Wired] private Text AfterLevel = null!;
    [Wired] private SceneObject NextArea = null!;
    [Wired] private CellGroup AbleGrid = null!;
    [Wired] private CostView CostArea = null!;
    [Wired] private Text Tip = null!;
    [Wired] private Button StrengthenBtn = null!;
    [Wired] private Button BackBtn = null!;

    private readonly BadgeManager BadgeManager = Service<BadgeManager>();
    private BHero _hero = null!;
    private Guid _badge;

    public static void Create(BHero hero, Guid badge)
    {
        if (WindowHost.Open<StrengthenBadgeWnd>() is not { } window)
            return;
        (window._hero, window._badge) = (hero, badge);
        window.UpdatePage();
    }

    protected override void OnCreated()
    {
        BackBtn.Clicked = Close;
        CostArea.Returned = UpdatePage;
        StrengthenBtn.Clicked = () => Ask<M2C_StrengthenBadge>(() => BadgeManager.SendStrengthenBadge(_badge), _ => UpdatePage());
    }

    private void UpdatePage()
    {
        if (!BadgeManager.TryGet(_badge, out var badge))
            return;
        var cost = BadgeCost.Of(badge, Settings);
        BadgeIconVal.Load($"IconBadge/{badge.GetSetting(Settings)?.PicName}");
        BadgeNameVal.Content = badge.GetGroupSetting(Settings)?.Name ?? "";
        BeforeLevel.Content = $"+{badge.Level}";
        AfterLevel.Content = $"+{badge.Level + 1}";
        NextArea.Active = cost.Price != null;
        AbleGrid.Show<AbleListObj, AbleEntry>(badge.GetAbles(Settings, showsNext: cost.Price != null), (row, able) => row.SetData(able, _hero));
        CostArea.Show(cost.Price, isReduced: cost.IsReduced);
        Tip.Content = cost.Problem == 0 ? "" : Settings.GetString(cost.Problem);
        StrengthenBtn.IsInteractable = cost.Problem == 0;
    }
}
