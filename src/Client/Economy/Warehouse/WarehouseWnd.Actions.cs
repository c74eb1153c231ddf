/*
 * Turns button presses on the chosen entry into requests, and brings the window up to date when
 * the answers come. BindActions ties the buttons to handlers, which check _selected and either
 * show a tip with the reason or send through Ask; a sale first goes through the AlertSellItem
 * prompt. Subscribe registers the methods that take the answers. A sale ends in ShowRest, a
 * changed lock redraws the page in place, and a strengthened badge slides the page out and in
 * again.
 */
using Assets.Modules.Mails;
using DrawCardSpace;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.ItemsGameCore;
using HeroSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.World;

namespace ItemSpace;

// What can be done with the chosen thing, and what comes of it.
public sealed partial class WarehouseWnd
{
    private const uint TopLevelString = 1556;
    private const uint NoBadgeString = 1587;
    private const uint NoLevelsString = 1590;
    private const uint NotSellableString = 2208;
    private const uint NotUsableString = 2209;
    private const uint LockedString = 2234;
    private const uint NoMoneyString = 2603;
    private const uint ToShopString = 3109;

    /// <summary>Says that gold is short, and leaves for the shop if the player agrees.</summary>
    public void AlertForGoToShop() => AlertYesNo.Create(null, Settings.Strings.Format(ToShopString, Settings.GetString(NoMoneyString)), okFunc: () =>
    {
        // The window may be gone by the time the player agrees, so it is destroyed only if it is
        // still there. The shop is opened either way.
        this.OrNone()?.Object.Destroy();
        MainScreen.Instance?.OpenShopWndForExtensions();
    });

    private void BindActions()
    {
        UseBtn.Clicked = Use;
        SellBtn.Clicked = Sell;
        LockBtn.Clicked = ChangeLock;
        StrengthenBtn.Clicked = OnClickStrengthenBtn;
        GetWayBtn.Clicked = OnClickGetWayBtn;
    }

    private void Subscribe()
    {
        Listen(ItemManager.AfterUseItemSucceed, AfterUseItem);
        Listen(ItemManager.AfterSellItemSucceed, AfterSellItem);
        Listen(BadgeManager.AfterSellBadgeSucceed, AfterSellBadge);
        Listen(BadgeManager.recvBadgeLock, RecvBadgeLock);
        Listen(BadgeManager.recvStrengthenBadge, RecvStrengthenBadge);
        Listen(Service<MailManager>().GiftsClaimed, AfterMail);
    }

    private void Use()
    {
        if (SelectedRow is { IsUseable: false })
            Refuse(NotUsableString);
        else if (_selected is ItemData item)
            Ask<M2C_UseItem>(() => ItemManager.UseItem(item.Id));
    }

    private void Sell()
    {
        // Without a row the press is ignored. That covers an empty choice and hero fragments, for
        // which SelectedRow gives null.
        if (SelectedRow is not { } row)
            return;
        // The cover over the button doesn't stop the press, so the conditions are tested again
        // here. A badge that is both unsellable and locked gets the first reason only.
        if (!row.IsSellable)
            Refuse(NotSellableString);
        else if (IsLocked(_selected as BadgeData))
            Refuse(LockedString);
        else if (_selected is BadgeData badge)
            WindowHost.Open<AlertSellItem>()?.SetData(badge, _ => Ask<M2C_SellBadge>(() => BadgeManager.SendSellBadge(badge.Id)));
        else if (_selected is ItemData item)
            WindowHost.Open<AlertSellItem>()?.SetData(item, prompt => Ask<M2C_SellItem>(() => ItemManager.SellItem(item.Id, (int)prompt.uSelectNum)));
    }

    private void ChangeLock()
    {
        if (_selected is not BadgeData badge)
            return;
        // The new state goes onto a new object, so the chosen badge keeps its own until the server
        // has answered. Any state other than Locked turns into Locked.
        var changed = new BadgeData(badge) { State = (byte)(IsLocked(badge) ? BadgeData.BadgeState.Normal : BadgeData.BadgeState.Locked) };
        Ask<M2C_BadgeLock>(() => Service<Network>().SendProtocol(new C2M_BadgeLock { badgeData = changed }));
    }

    private void OnClickStrengthenBtn()
    {
        // The order matters: the level can be compared only once there is a badge and a known top
        // level for its rarity.
        if (_selected is not BadgeData badge)
            Refuse(NoBadgeString);
        else if (GetMaxLevel(badge) is not { } most)
            Refuse(NoLevelsString);
        else if (badge.Level >= most)
            Refuse(TopLevelString);
        else
            StrengthenBadgeWnd.Create(Nobody, badge.Id);
    }

    private static void Refuse(uint reason) => SimpleTipObj.Create(reason);

    private void OnClickGetWayBtn()
    {
        if (_selected is ItemData && SelectedRow is { } item)
            GetWayWnd.Open(item, back: ShowAfterAbsence);
    }

    /// <summary>
    /// Runs on return from the ways to get an item or from the display of rewards. An id that still
    /// waits for a refresh goes before the current choice, which ShowAgain may already have
    /// cleared.
    /// </summary>
    private void ShowAfterAbsence()
    {
        // The warehouse may have been left meanwhile.
        if (Object.Alive())
            ShowAgain(m_TargetItemId ?? IdOf(_selected));
    }

    private void AfterUseItem(M2C_UseItem answer)
    {
        ShowRest();
        if (answer.RewardItemList is not { Length: > 0 } rewards || CommonDrawCardAnimWnd.Create() is not { } show)
            return;
        show.CancelAction = ShowAfterAbsence;
        show.SetData(rewards);
    }

    private void AfterSellItem(M2C_SellItem answer) => ShowRest();

    private void AfterSellBadge(M2C_SellBadge answer) => ShowRest();

    private void AfterMail()
    {
        // An answer or a page that is on its way shows it, too.
        if (!IsAsking && _turning is not { IsRunning: true })
            Redraw(IdOf(_selected));
    }

    private void RecvBadgeLock(M2C_BadgeLock answer)
    {
        // On another page nothing has to be redrawn, since GetEntries reads the badges afresh when
        // their page is shown.
        if (answer.result != M2C_BadgeLock.Result.SUCCESS)
            EngineLog.Warning($"{answer.result}");
        else if (Page == PageType.Badge)
            Redraw(IdOf(_selected));
    }

    private void RecvStrengthenBadge(M2C_StrengthenBadge answer)
    {
        if (answer.result == M2C_StrengthenBadge.Result.SUCCESS)
            ShowAgain(IdOf(_selected));
        else
            EngineLog.Info($"{answer.result}");
        // The strengthening window hears of failures, too, whereas the page slides only after a
        // success.
        StrengthenBadgeWnd.Tell(answer.result);
    }
}
