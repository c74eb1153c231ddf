/*
 * Edits the events of a stage. The type and condition buttons only change the m_Now fields, and
 * the boxes are only text, until SetEventSet adds events to the focused cells or UpdateShownEvent
 * replaces the shown one; both go through ReadParameters and MakeEvent. A cell may hold several
 * events, so _chosenEvent remembers which one is meant, and EventAt falls back to the first on the
 * cell when the choice lies elsewhere. After a change to the list UpdateCellState is called, and
 * ShowEventCells draws a board's events from the list as it then stands.
 */
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using static Assets.Modules.Battle.BattleEventPos;

namespace Vyr.Tools;

/// <remarks>The events that wait on cells.</remarks>
public sealed partial class MapEditor
{
    [Wired] private SceneObject m_EventSetArea = null!;
    [Wired] private Button m_EventCloseBtn = null!, m_EventTypeRadio = null!, m_EventConditionRadio = null!;
    [Wired] private Button m_EventSetBtn = null!, m_EventUpdateBtn = null!, m_EventCancelBtn = null!, ShownEventBtn = null!;
    [Wired] private DirectionButtons m_EventDefaultMD = null!;
    [Wired] private InputField[] m_EventParamInput = null!;
    [Wired] private InputField m_EventDialog = null!;
    [Wired] private Atlas BattleWordAtlas = null!;

    /// <summary>The first stands before the condition's button, the others before the parameters.</summary>
    [Wired] private Text[] m_EventParamText = null!;
    [Wired] private Text EventMeaning = null!;

    private readonly List<BattleEventPos> m_EventList = [];
    /// <summary>
    /// The number for the next new event. SetEventSet counts it up per cell, and removing events
    /// here doesn't lower it.
    /// </summary>
    private int nAllClickIndex;

    /// <summary>Of several events on a cell, the one that was chosen.</summary>
    private BattleEventPos? _chosenEvent;

    // What new events get.
    private EventType m_NowEventTypeRadio;
    /// <summary>
    /// The condition matters to reinforcements and the force below to EventPos, yet MakeEvent
    /// stores both in every event.
    /// </summary>
    private EventCondition m_NowEventCondRadio;
    private EvensPosForce m_NowWLConditionRadio;

    /// <summary>The other types only come from files.</summary>
    private bool IsOfferedType => m_NowEventTypeRadio is EventType.Player_Reinforce or EventType.Enemy_Reinforce or EventType.EventPos;

    /// <summary>The event of the last selected cell, which the boxes hold.</summary>
    private BattleEventPos? ShownEvent => m_FocusCells is [.., var last] ? EventAt(last) : null;

    private void SetUpEvents()
    {
        m_EventCloseBtn.Clicked = () => Open(m_EventSetArea, m_WinLoseArea);
        (m_EventTypeRadio.Clicked, m_EventConditionRadio.Clicked) = (onClickEventTypeRadio, onClickEventConditionBtn);
        (m_EventSetBtn.Clicked, m_EventCancelBtn.Clicked, m_EventDefaultMD.Clicked) = (SetEventSet, onClickResetSet2, onClickEventDirect);
        (m_EventUpdateBtn.Clicked, ShownEventBtn.Clicked) = (UpdateShownEvent, ShowNextEvent);
        // The captions must agree with the starting type before the first click.
        ShowCaptions(EventCaptions.OfNewType(m_NowEventTypeRadio));
        ShowEventState();
    }

    /// <summary>Opens a panel, or closes it. There is no room for the other beside it.</summary>
    private static void Open(SceneObject panel, SceneObject other) => (panel.Active, other.Active) = (!panel.Active, false);

    /// <summary>
    /// In the order of m_EventList, which ShowNextEvent walks and ShowEventState counts by.
    /// </summary>
    private List<BattleEventPos> EventsAt(GridPos pos) => m_EventList.FindAll(boardEvent => boardEvent.vPos == pos);

    /// <summary>
    /// No choice yet, a removed event or one on another cell all fail the Contains test and lead to
    /// the first event here, or to null on a cell without any.
    /// </summary>
    private BattleEventPos? EventAt(BattleCell cell) => EventsAt(cell.m_Pos) is var here && here.Contains(_chosenEvent!) ? _chosenEvent : here.FirstOrDefault();

    private void ShowCaptions(EventCaptions captions)
    {
        (m_EventTypeRadio.Caption, m_EventConditionRadio.Caption, EventMeaning.Content) = (captions.Type, captions.Condition, captions.Meaning);
        // Pairs end with the shorter side; texts beyond it keep what they say.
        foreach (var (text, caption) in m_EventParamText.Zip(captions.Fields))
            text.Content = caption;
    }

    // Types that only files have lead back to the first, or no other event could be made after a click on a chest.
    private void onClickEventTypeRadio()
    {
        m_NowEventTypeRadio = m_NowEventTypeRadio switch
        {
            EventType.Player_Reinforce => EventType.Enemy_Reinforce,
            EventType.Enemy_Reinforce => EventType.EventPos,
            _ => EventType.Player_Reinforce,
        };
        // The setting that the new type uses goes back to its first choice, and the other one is
        // kept as it was.
        if (m_NowEventTypeRadio == EventType.EventPos)
            m_NowWLConditionRadio = EvensPosForce.ForPlayer;
        else
            m_NowEventCondRadio = EventCondition.Round;
        ShowCaptions(EventCaptions.OfNewType(m_NowEventTypeRadio));
    }

    private void onClickEventConditionBtn()
    {
        if (m_NowEventTypeRadio == EventType.EventPos)
        {
            // Goes round from ForPlayer to ForAll and back. Only the button's caption changes
            // here, whereas a new condition below renews all captions.
            m_NowWLConditionRadio = m_NowWLConditionRadio < EvensPosForce.ForAll ? m_NowWLConditionRadio + 1 : EvensPosForce.ForPlayer;
            m_EventConditionRadio.Caption = EventCaptions.NameOf(m_NowWLConditionRadio);
        }
        else if (IsOfferedType)
        {
            // Goes round from Round to ForID and back. Types that aren't offered reach neither
            // branch, so their condition stays as loaded.
            m_NowEventCondRadio = m_NowEventCondRadio < EventCondition.ForID ? m_NowEventCondRadio + 1 : EventCondition.Round;
            ShowCaptions(EventCaptions.OfNewCondition(m_NowEventTypeRadio, m_NowEventCondRadio));
        }
    }

    /// <summary>New events are numbered after those that are there.</summary>
    private void CountOn() => nAllClickIndex = m_EventList.Select(boardEvent => boardEvent.nIndex + 1).Append(nAllClickIndex).Max();

    private void SetEventSet()
    {
        // Read before any cell is asked for, so a bad box stops the action with the selection and
        // the list unchanged.
        if (ReadParameters(hasId: IsOfferedType) is not { } parameters)
            return;
        AskForCells();
        // One set of parameters serves all cells, but each event gets its own number: from 5,
        // three cells get 5, 6 and 7, and the counter stands at 8. Events already there stay, and
        // the last one made becomes the chosen one.
        foreach (var cell in m_FocusCells)
            m_EventList.Add(_chosenEvent = MakeEvent(cell.m_Pos, nAllClickIndex++, parameters));
        UpdateCellState();
    }

    /// <summary>A new record takes the place of the old one, so that its figure is made anew too.</summary>
    private void UpdateShownEvent()
    {
        if (ShownEvent is not { } old || ReadParameters(hasId: true) is not { } parameters)
            return;
        // Position and number are kept, as board objects are looked up by that number. MakeEvent
        // knows nothing of the facing, the quest and the trigger positions, so they are carried
        // over below.
        var changed = MakeEvent(old.vPos, old.nIndex, parameters);
        (changed.aDefaultMD, changed.uCompleteQuest, changed.aTriggerUnitPos) = (old.aDefaultMD, old.uCompleteQuest, old.aTriggerUnitPos);
        // The record keeps its place in the list, unlike one that goes through Change. It must
        // also become the chosen one, or EventAt would fall back to the first event of the cell.
        m_EventList[m_EventList.IndexOf(old)] = _chosenEvent = changed;
        m_LogPrint.Content = "The event is changed.";
        UpdateCellState();
    }

    private void ShowNextEvent()
    {
        if (ShownEvent is not { } shown)
            return;
        // Holds at least the shown event, so the remainder below never divides by zero. Of three
        // events, the third leads on to (2 + 1) % 3 = 0, the first.
        var here = EventsAt(shown.vPos);
        ShowEvent(_chosenEvent = here[(here.IndexOf(shown) + 1) % here.Count]);
        ShowEventState();
    }

    /// <summary>None, and a word about it, if a box that must hold a number doesn't.</summary>
    private string[]? ReadParameters(bool hasId)
    {
        // The first box must hold a number; the second only when hasId is set, otherwise its value
        // becomes 0 unread. The last two count as 0 when they hold no number.
        if (m_EventParamInput[0].ToInt() is { } value && (hasId ? m_EventParamInput[1].ToUInt() : 0) is { } id)
            return [$"{value}", $"{id}", $"{m_EventParamInput[2].ToInt() ?? 0}", $"{m_EventParamInput[3].ToInt() ?? 0}"];
        m_LogPrint.Content = "Nothing was changed: the event's first two boxes need numbers.";
        return null;
    }

    /// <summary>
    /// The parameters are copied into each event, so events made by one click don't share an array.
    /// </summary>
    private BattleEventPos MakeEvent(GridPos pos, int index, string[] parameters) => new()
    {
        nIndex = index,
        vPos = pos,
        aDefaultMD = MoveDirect.RIGHT,
        cEventType = m_NowEventTypeRadio,
        cEventCondition = m_NowEventCondRadio,
        cEvensPosForce = m_NowWLConditionRadio,
        pParam = [.. parameters],
        uTriggerDialog = m_EventDialog.ToUInt() ?? 0,
    };

    private void onClickEventDirect(MoveDirect direct)
    {
        // Only the event that EventAt picks on each cell is turned. It also moves to the end of
        // the list, which changes its place among the events of its cell.
        m_FocusCells.ForEach(cell => Change(m_EventList, EventAt(cell), boardEvent => boardEvent.aDefaultMD = direct));
        ShowLastCell();
        UpdateCellState();
    }

    private void onClickResetSet2()
    {
        EngineLog.Info("onClickResetSet2");
        foreach (var cell in m_FocusCells)
        {
            // Every event of the cell is taken, not just the chosen one. They are kept aside
            // because their numbers are still needed after the removal.
            var gone = m_EventList.FindAll(boardEvent => boardEvent.vPos == cell.m_Pos);
            m_EventList.RemoveAll(gone.Contains);
            EngineLog.Info($"datas = {gone.Count}");
            // These lookups only feed the log and take nothing off the board. An event without an
            // object gives null, which OfType then leaves out.
            var things = gone.ConvertAll(boardEvent => m_battleBase!.AllBattleObjs.FirstOrDefault(thing => thing.m_nIndex == boardEvent.nIndex));
            things.ForEach(thing => EngineLog.Info($"tmoobj = {thing}"));
            foreach (var thing in things.OfType<BattleFloorObj>())
                EngineLog.Info($"obj = {thing}");
        }

        UpdateCellState();
    }

    /// <summary>
    /// The m_Now fields take over the event's settings, so an update keeps its type and the next
    /// new event starts from it. That can be a type that isn't offered.
    /// </summary>
    private void ShowEvent(BattleEventPos boardEvent)
    {
        (m_NowEventTypeRadio, m_NowEventCondRadio, m_NowWLConditionRadio) = (boardEvent.cEventType, boardEvent.cEventCondition, boardEvent.cEvensPosForce);
        ShowCaptions(EventCaptions.Of(boardEvent));
        // A parameter that the record lacks is shown as 0.
        foreach (var (index, input) in m_EventParamInput.Index())
            input.Text = boardEvent.pParam.ElementAtOrDefault(index) ?? "0";
        m_EventDialog.Text = $"{boardEvent.uTriggerDialog}";
    }

    /// <summary>Which event the boxes hold, or that they only say what a new one would get.</summary>
    private void ShowEventState()
    {
        var shown = ShownEvent;
        // Empty without a shown event, which also disables the button for the next one.
        var here = shown == null ? [] : EventsAt(shown.vPos);
        m_EventDefaultMD.Show(shown?.aDefaultMD);
        (m_EventUpdateBtn.IsInteractable, ShownEventBtn.IsInteractable) = (shown != null, here.Count > 1);
        // Counted from 1: the second of three reads "Event 2 of 3".
        ShownEventBtn.Caption = shown == null ? "New event" : $"Event {here.IndexOf(shown) + 1} of {here.Count}";
    }

    private void ShowEventCells(BattleBase board)
    {
        ShowEventState();
        board.ClearBattleObjS();
        // Started after the old objects are cleared and not waited for; what follows touches only
        // cells and doesn't need the new objects.
        board.StartRoutine(board.SetBattleObjS(m_EventList, editor: true));
        // All cells are wiped before any is marked, so an event that was moved or removed leaves
        // no mark behind.
        foreach (var cell in board.AllCells)
            cell.CloseMoveForEditor();
        foreach (var boardEvent in m_EventList)
        {
            // An event outside the grid gets no mark but stays in the list.
            if (board.GetBattleCell(boardEvent.vPos) is not { } cell)
                continue;
            if (boardEvent.cEventType == EventType.EventPos)
            {
                // A missing or unreadable first parameter gives 0, and the cell is still marked.
                _ = int.TryParse(boardEvent.pParam.FirstOrDefault(), out var number);
                cell.ShowMoveForEditor(number, boardEvent.cEvensPosForce == EvensPosForce.ForPlayer, BattleWordAtlas, board.m_CameraRotationType);
            }
            else if (boardEvent.cEventType is EventType.Player_Reinforce or EventType.Enemy_Reinforce)
            {
                cell.ShowFocusCell(true, bIsW: boardEvent.cEventType == EventType.Player_Reinforce);
            }
        }
    }
}
