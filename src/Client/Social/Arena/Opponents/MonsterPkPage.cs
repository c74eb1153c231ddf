/*
 * SetData redraws the page from one record and keeps it, and the buttons check that record before
 * they send anything. A fight is requested at once, while a ticket or a refresh needs a yes first.
 * No handler changes the counts itself: they move when a reply brings a new record and
 * MonsterPvpPage calls SetData again.
 */
using Assets.Modules.Maps;
using Assets.Modules.ServerValues;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.PvpGameCore;
using GameCore.ServerValuesGameCore;
using GameCore.ShopGameCore;
using Vyr.Economy;
using Vyr.Engine;
using static GameCore.PvpGameCore.MonsterPvpAccumulationRewardSetting;

namespace PvpSpace;

/// <summary>Where a fight begins: the opponents, the tickets, and the chests that the day's fights open.</summary>
public sealed class MonsterPkPage : PvpTabPage
{
    private const uint RefreshString = 8218;
    private const uint AskRefreshString = 8251;
    private const uint NoDefenceString = 8252;
    private const uint AskTicketString = 8270;
    private const uint WinPointString = 8294;

    [Wired] private Text PvpTicket = null!;
    [Wired] private Button AddTicketBtn = null!;
    [Wired] private Button RefreshBtn = null!;
    [Wired] private SceneObject RefreshBtnBlock = null!;
    [Wired] private CellGroup OpponentGrid = null!;
    [Wired] private SceneObject NoOpponents = null!;
    [Wired] private Text WinPoint = null!;
    [Wired] private CellGroup WinPointGrid = null!;
    [Wired] private Text WniPointTip = null!;

    /// <summary>
    /// Null until SetData has accepted a record, so each handler tests it first.
    /// </summary>
    private MonsterPvpPlayerData? m_PvpPlayerData;

    public void SetData(MonsterPvpPlayerData? record)
    {
        // A record without a tier is ignored, and the page keeps what it showed.
        if (Settings.FindTier(record) == null)
            return;
        m_PvpPlayerData = record!;
        RefreshBtn.Caption = $"{Settings.GetString(RefreshString)}({record!.RefreshCnt})";
        // Blocked when no refresh is left, or when the arena isn't open. The pattern also matches
        // a missing server value, which therefore counts as closed.
        RefreshBtnBlock.Active = record.RefreshCnt == 0
            || Service<ServerValueManager>().GetServerValue(ServerValueData.Type.MonsterPvp) is not { status: (byte)PvpStatus.Open };
        RefreshBtn.IsInteractable = !RefreshBtnBlock.Active;
        WinPoint.Content = $"{record.WinPoint}";
        PvpTicket.Content = $"{record.TicketCnt}/{PvpDefine.MaxPvpTicketCnt}";
        // Without a defence the opponents are withheld, even if the record holds some. NoOpponents
        // follows the missing defence, not an empty list.
        var opponents = record.HasDefence() ? record.Opponents ?? [] : [];
        NoOpponents.Active = !record.HasDefence();
        // The opponents who are worth the most honor come first, and each cell shows the figure it
        // was sorted by.
        OpponentGrid.Show<OpponentObj, OpponentData>([.. opponents.OrderByDescending(Settings.CalcTotalHonor)], (cell, opponent) =>
        {
            cell.OnClickLaunchBtn = ClickOnLaunchBtn;
            cell.SetData(opponent, Settings.CalcTotalHonor(opponent));
        });
        // Takes only the rows that count win points, and runs from the lowest PointCnt to the
        // highest.
        WinPointGrid.Show<WinPointRewardObj, MonsterPvpAccumulationRewardSetting>(
            [.. Settings.MonsterPvpAccumulationRewards.Where(row => row.dataType == DataType.WinPoint).OrderBy(row => row.PointCnt)],
            (cell, row) => cell.SetData(record, row));
    }

    /// <summary>The main screen hears the answer, and leads to the battle or says why not.</summary>
    public void ClickOnLaunchBtn(OpponentData? opponent)
    {
        if (m_PvpPlayerData == null)
            return;
        // Tested before the opponent, so the player learns of the missing defence even when the
        // cell passes null.
        if (!m_PvpPlayerData.HasDefence())
            AlertMessage.Create(NoDefenceString);
        else if (opponent != null)
            Ask<M2C_BattleStart>(() => Service<MapManager>().SendPvpStart(opponent.CharacterId));
    }

    protected override void OnStart()
    {
        var values = Settings.SysVal.MonsterPvp;
        // The first number is for a fight that is won, the second for one that isn't, since a win
        // adds to the points for going. If going gave 1 and winning 2, the tip would name 3 and 1.
        WniPointTip.Content = Settings.Format(WinPointString, values.WinPointGet_GoBattle + values.WinPointGet_Win, values.WinPointGet_GoBattle);
        AddTicketBtn.Clicked = OfferTicket;
        RefreshBtn.Clicked = OfferRefresh;
    }

    private void OfferTicket()
    {
        if (m_PvpPlayerData == null)
            return;
        // The price and amount in the question come from this row, so without it nothing can be
        // offered.
        if (Settings.Shops.Find(PvpDefine.MonsterPvpTicketShopId) is not { } product)
        {
            EngineLog.Error("shop setting is null");
            return;
        }
        AlertYesNo.Create(null, Settings.Format(AskTicketString, product.Price, product.Value1),
            okFunc: () => Ask<M2C_BuyShopProduct>(m_PvpManager.SendBuyPvpTicket, product.TellRefusal));
    }

    private void OfferRefresh()
    {
        // One pattern covers both a missing record and a count of zero, and keeps the count for
        // the question: with 3 left the player is asked about 3, with 0 nothing happens.
        if (m_PvpPlayerData is not { RefreshCnt: > 0 and var left })
            return;
        if (!m_PvpPlayerData.HasDefence())
        {
            // Nobody would come, and one of the day's calls would be gone.
            AlertMessage.Create(NoDefenceString);
            return;
        }

        // The request goes out only after a yes. The count isn't lowered here; the caption follows
        // the record in the reply.
        AlertYesNo.Create(null, Settings.Format(AskRefreshString, left),
            okFunc: () => Ask<M2C_RefreshPvpOpponent>(m_PvpManager.SendRefreshPvpOpponent));
    }
}
