/*
 * Runs the dungeon screen, which shows either the lobby with its list of dungeons or the floors of
 * an open run. SetData chooses between them by the character's DungeonCount. A click on a dungeon,
 * an open run and AutoClickDungeonObj all lead to Enter, whose answer reaches RecvIntoDungeona and
 * there starts IntoDungeonAnim, or falls back to the lobby. The records of the answers are kept in
 * m_DungeonDatas, which the floor page reads and passes on to the launch window.
 */
using System.Collections;
using Assets.Modules.Characters;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using GameCore;
using GameCore.MapGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Story;

namespace MapSpace;

/// <summary>Lists the dungeons, and shows the floors of the one in which a run is open.</summary>
[Window("GUI/Dungeon/DungeonWnd")]
public sealed partial class DungeonWnd : MapWindow
{
    private const uint TitleString = 9807;
    private const uint NoTimeString = 9809;
    private const uint AskEnterString = 9811;
    private const uint HelpTitleString = 9313;
    private const uint HelpString = 9314;
    private const uint CoinItem = 16;
    private const uint FirstVisitTalk = 10;

    [Wired(".")] private CanvasGroup Face = null!;
    [Wired] private SceneObject DungeonSelectPage = null!;
    [Wired] private SceneObject DungeonStageArea = null!;
    [Wired] private CellGroup DungeonSelectObjs = null!;
    [Wired] private Text DungeonCoin = null!;
    [Wired] private Text ChallengeTimes = null!;
    [Wired] private Button DungeonShopBtn = null!;
    [Wired] private DescriptArea DescriptArea = null!;

    private readonly MapManager _maps = Service<MapManager>();
    private readonly Character _character = Service<Character>();
    private Action? BackAction;
    private bool IsBack;
    private DungeonData[] m_DungeonDatas = [];

    /// <summary>The window is on its way back into the open run, and unseen meanwhile.</summary>
    private bool IsNeedLoadStage
    {
        // Only the alpha changes, so the window stays active while the run is loading.
        get;
        set
        {
            field = value;
            Face.Alpha = value ? 0 : 1;
        }
    }

    /// <summary>
    /// Compares calendar days on the server's clock, not a span of 24 hours: a DungeonTime of 23:50
    /// no longer counts ten minutes later.
    /// </summary>
    private bool HasRunToday => Service<ServerTimeManager>().ServerTime.Date == _character.DungeonTime.Date;

    private string RunsLeft => HasRunToday ? "0/1" : "1/1";

    protected override string BarTitle => Settings.GetString(TitleString);

    /// <summary>Opens the window and ends when it shows: with the floors of the open run, if there is one.</summary>
    public static IEnumerator Create(Action? backAction)
    {
        DungeonWnd? window = null;
        yield return WindowHost.OpenAsync<DungeonWnd>(opened: opened => window = opened);
        // The callback leaves this null when no window was opened.
        if (window == null)
            yield break;
        window.BackAction = backAction;
        window.SetData();
        // SetData raises the flag only for an open run, and both the floor page and the lobby
        // clear it. The test for a living window ends the wait if the player's window is destroyed
        // before that.
        yield return Wait.While(() => window.Alive() && window.IsNeedLoadStage);
    }

    private void KeepData(DungeonData[] datas) => m_DungeonDatas = datas;

    public void RequestDungeonData() => Ask<M2C_GetDungeonData>(_maps.RequestDungeonData, answer =>
    {
        m_DungeonDatas = answer.Datas;
        SetData();
    });

    /// <summary>Enters without asking; the figure walks in from the floor below.</summary>
    public void AutoClickDungeonObj(uint dungeonID)
    {
        if (Settings.Dungeons.Find(dungeonID) is not { } dungeon)
            return;
        IsBack = true;
        Enter(dungeon);
    }

    /// <summary>Slides the way back in or out; the window itself has no movement.</summary>
    public IEnumerator ShowAni(bool forward, Action? onPlayEnd = null)
    {
        // Switches the object on when forward and otherwise leaves it as it is; going back doesn't
        // hide it.
        Object.Active |= forward;
        TopStatusBar.Instance.OrNone()?.ShowReturnBtn(forward);
        // Runs in the routine's first step, as there is no movement to wait for.
        onPlayEnd?.Invoke();
        yield break;
    }

    public override void Close()
    {
        base.Close();
        BackAction?.Invoke();
    }

    protected override void OnCreated()
    {
        DungeonShopBtn.Clicked = OpenShop;
        DungeonRetreatBtn.Clicked = onClickRetreatBtn;
        // Closing the help text puts the help button and its action back on the status bar.
        DescriptArea.CloseAction = OfferHelp;
        Listen(Service<ItemManager>().UpdateItemAction, ShowCoins);
    }

    protected override void OnStart() => OfferHelp();

    /// <summary>
    /// The action points to this window, so it has to leave the shared status bar together with it.
    /// </summary>
    protected override void OnDestroyed() => TopStatusBar.Instance.OrNone()?.ClearHelpAction();

    private void SetData()
    {
        ChallengeTimes.Content = RunsLeft;
        ShowCoins();
        // DungeonCount is read as bits, and the highest one set gives the place in the table: 4
        // gives place 2, the third dungeon. The test for more than 0 comes first because 0 has no
        // highest bit. A place past the end of the table gives null and leads to the lobby.
        if (_character.DungeonCount > 0 && Settings.Dungeons.ElementAtOrDefault(int.Log2(_character.DungeonCount)) is { } open)
        {
            // Must come before Enter, which may show the lobby at once and make the window visible
            // again; set afterwards, it would hide that lobby.
            IsNeedLoadStage = true;
            Enter(open);
        }
        else
        {
            ShowLobby();
        }
    }

    private void ShowCoins() => DungeonCoin.Content = $"{Service<ItemManager>().GetItemCount(CoinItem)}";

    private void ShowLobby()
    {
        ShowDungeons();
        // The key holds the character's InviteId, so the talk is remembered for each character
        // separately.
        DialogWnd.TellOnce(FirstVisitTalk, $"{_character.InviteId}dun");
    }

    private void ShowDungeons()
    {
        // Clearing the flag makes the window visible, whichever way led here.
        IsNeedLoadStage = DungeonFloorPage.Active = false;
        DungeonSelectPage.Active = DungeonStageArea.Active = true;
        DungeonSelectObjs.Show<DungeonSelectObj, DungeonSetting>([.. Settings.Dungeons], (entry, dungeon) => entry.SetData(dungeon, onClickDungeonObj));
    }

    private void onClickDungeonObj(DungeonSetting dungeon) =>
        AlertYesNo.Create(null, Settings.Strings.Format(AskEnterString, dungeon.Name, RunsLeft), okFunc: () => Enter(dungeon));

    private void Enter(DungeonSetting dungeon)
    {
        // If Ask returns null and no request is under way, the lobby is shown here. Without this a
        // window hidden by SetData could stay unseen.
        if (Ask<M2C_IntoDungeon>(() => _maps.IntoDungeonData(dungeon.Id), RecvIntoDungeona, ShowLobby) == null && !IsAsking)
            ShowLobby();
    }

    public void RecvIntoDungeona(M2C_IntoDungeon answer)
    {
        // A refusal is handled before anything is stored, so the character and the records stay as
        // they were.
        if (answer.Result == (byte)M2C_IntoDungeon.ResultType.NoTime)
        {
            AlertMessage.Create(NoTimeString);
            ShowLobby();
            return;
        }

        if (answer.UpdateCharacterData != null)
            _character.UpdateData(answer.UpdateCharacterData);
        m_DungeonDatas = answer.Datas;
        // The dungeon comes from the answer and not from the click, so the floors shown are those
        // of the run that the server names.
        if (Settings.Dungeons.Find(answer.DungeonId) is { } dungeon)
            StartRoutine(IntoDungeonAnim(dungeon));
        else
            ShowLobby();
    }

    private void OpenShop() => ActivityShopWnd.Open(ActivityShopWnd.DungeonSet);

    private void OfferHelp()
    {
        TopStatusBar.Instance.OrNone()?.SetHelpBtnAction(ClickHelp);
        TopStatusBar.Instance.OrNone()?.ShowHelpBtn();
    }

    private void ClickHelp()
    {
        DescriptArea.Object.Active = true;
        DescriptArea.SetDescriptAreaText(HelpTitleString, HelpString);
    }
}
