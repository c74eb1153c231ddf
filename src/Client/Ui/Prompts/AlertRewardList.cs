/*
 * Lists received rewards in rows and runs an action after closing. Both Show overloads open the
 * window and pass their array to a SetData overload; these differ in how a cell is filled and meet
 * in Fill. Fill sets the texts, fits the shelf to the number of rows and feeds the scroller,
 * starting from the height that OnCreated has recorded.
 */
using GameCore;
using GameCore.ItemsGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Shows what the player received, five things a row.</summary>
[Window("GUI/Common/AlertRewardList", Stacks = true)]
public sealed class AlertRewardList : Popup
{
    private const int RowLength = 5;
    private const int RowsInView = 3;

    [Wired] private ListView Scroller = null!;
    [Wired] private SceneObject Shelf = null!;
    [Wired] private Button OKClickBtn = null!;
    [Wired] private Text TitleText = null!;
    [Wired] private SceneObject NoteArea = null!;
    [Wired] private Text NoteText = null!;

    private float _fullHeight;

    /// <summary>Runs when the list is closed.</summary>
    public Action? ClickAction { get; set; }

    /// <summary>Opens a list; the action runs when it is closed.</summary>
    public static void Show(ItemData[] items, Action? then = null) => WindowHost.Open<AlertRewardList>()?.SetData(items, then);

    /// <inheritdoc cref="Show(ItemData[], Action?)"/>
    public static void Show(GetItemBoxData[] rewards, Action? then = null) => WindowHost.Open<AlertRewardList>()?.SetData(rewards, then);

    /// <param name="showNote">The text under the list; 0 for none.</param>
    public void SetData(ItemData[] items, Action? act = null, uint titleId = 404, uint showNote = 405) =>
        Fill(items, (cell, item) => cell.SetData(item, doTip: true), act, titleId, showNote);

    /// <inheritdoc cref="SetData(ItemData[], Action?, uint, uint)"/>
    public void SetData(GetItemBoxData[] rewards, Action? act = null, uint titleId = 404, uint showNote = 405) =>
        Fill(rewards, (cell, reward) => cell.SetData(reward), act, titleId, showNote);

    private void Fill<T>(T[] entries, Action<ItemObj, T> show, Action? act, uint titleId, uint showNote)
    {
        ClickAction = act;
        TitleText.Content = PromptTexts.Get(titleId);
        NoteArea.Active = showNote != 0;
        NoteText.Content = showNote == 0 ? "" : Settings.GetString(showNote);
        var rows = entries.Chunk(RowLength).ToArray();
        // Zero entries still count as one row. Seven entries make two rows, so one of the three in
        // view is unused and the shelf loses a third of the scroller's height.
        var unused = RowsInView - Math.Clamp(rows.Length, 1, RowsInView);
        // Starts from the recorded height and not the present one, so that filling the list again
        // doesn't shrink the shelf further.
        Shelf.Box!.Size = Shelf.Box.Size with { Y = _fullHeight - unused * Scroller.Object.Box!.Size.Y / RowsInView };
        // Asks for at least three rows; those past the data get an empty array. The second
        // argument is 0, 5 and 10 for the first three rows and 0 for later ones.
        Scroller.Show<RewardRow>(Math.Max(rows.Length, RowsInView), (row, index) =>
            row.SetData(rows.ElementAtOrDefault(index) ?? [], index < RowsInView ? index * RowLength : 0, show));
    }

    protected override void OnCreated()
    {
        _fullHeight = Shelf.Box!.Size.Y;
        OKClickBtn.Clicked = Close;
    }

    protected override void OnStart() => PlaySound("system/tip_information");

    /// <summary>
    /// The OK button ends here too. The action runs after the base has closed the window, unlike
    /// the prompts that call theirs first.
    /// </summary>
    public override void Close()
    {
        base.Close();
        ClickAction?.Invoke();
    }
}
