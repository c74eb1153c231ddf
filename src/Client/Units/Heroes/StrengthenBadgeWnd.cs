/*
 * Compares a badge with its next level and sends the request to strengthen it. Create stores the
 * hero and the badge's id and then calls UpdatePage, which looks the badge up, works out its cost
 * and redraws both sides. A reply to the request, or a return from the cost area, runs UpdatePage
 * again, so the window stays open for further steps. Tell is static and turns a result into a
 * message without needing the window.
 */
using Assets.Modules.Badges;
using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>Shows a badge beside what its next level makes of it, and strengthens it as often as the player likes.</summary>
[Window("GUI/Hero/StrengthenBadgeWnd")]
public sealed class StrengthenBadgeWnd : Popup
{
    [Wired] private ComparedSide Before = null!;
    [Wired] private ComparedSide After = null!;
    [Wired] private Text MoneyText = null!;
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

    /// <summary>Says how a step has gone.</summary>
    public static void Tell(M2C_StrengthenBadge.Result result)
    {
        // Results not listed become 0, for which no message appears.
        uint text = result switch
        {
            M2C_StrengthenBadge.Result.SUCCESS => 2601,
            M2C_StrengthenBadge.Result.Fault => 2602,
            M2C_StrengthenBadge.Result.MoneyNotEnough => 2603,
            _ => 0,
        };
        if (text != 0)
            AlertMessage.Create(text);
    }

    protected override void OnCreated()
    {
        BackBtn.Clicked = Close;
        CostArea.Returned = UpdatePage;
        // The id is read at the click and the reply only triggers a redraw, so the new level comes
        // from BadgeManager and not from the reply.
        StrengthenBtn.Clicked = () => Ask<M2C_StrengthenBadge>(() => BadgeManager.SendStrengthenBadge(_badge), _ => UpdatePage());
    }

    private void UpdatePage()
    {
        // The badge is fetched by id each time so that a redraw shows its present level. If it is
        // gone, the window keeps what it showed last.
        if (!BadgeManager.TryGet(_badge, out var badge))
            return;
        var cost = BadgeCost.Of(badge, Settings);
        var (name, icon) = (badge.GetGroupSetting(Settings)?.Name ?? "", $"IconBadge/{badge.GetSetting(Settings)?.PicName}");
        // No price means no further level. Both sides then show the same: +5 stands beside +5,
        // where a badge that can grow would show +6.
        var grows = cost.Price != null;
        Before.SetData(_hero, name, icon, badge.Level == 0 ? "" : $"+{badge.Level}", badge.GetAbles(Settings, showsNext: false));
        After.SetData(_hero, name, icon, $"+{badge.Level + (grows ? 1 : 0)}", badge.GetAbles(Settings, showsNext: grows));
        MoneyText.Content = Holdings.Purse.Coins.Money.ToString("N0");
        CostArea.Show(cost.Price, isReduced: cost.IsReduced);
        Tip.Content = cost.Problem == 0 ? "" : Settings.GetString(cost.Problem);
        // A problem is the id of the text that explains it, and 0 means there is none, so the tip
        // and the button follow the same value.
        StrengthenBtn.IsInteractable = cost.Problem == 0;
    }
}
