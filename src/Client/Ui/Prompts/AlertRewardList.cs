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
    private const int LeastCells = 15;

    [Wired] private ListView Scroller = null!;
    [Wired] private Button OKClickBtn = null!;
    [Wired] private Text TitleText = null!;
    [Wired] private SceneObject NoteArea = null!;
    [Wired] private Text NoteText = null!;

    /// <summary>Runs when the list is closed.</summary>
    public Action? ClickAction { get; set; }

    /// <summary>Opens a list; the action runs when it is closed.</summary>
    public static void Show(ItemData[] items, Action? then = null) => WindowHost.Open<AlertRewardList>()?.SetData(items, then);

    /// <inheritdoc cref="Show(ItemData[], Action?)"/>
    public static void Show(GetItemBoxData[] rewards, Action? then = null) => WindowHost.Open<AlertRewardList>()?.SetData(rewards, then);

    /// <param name="showNote">The text under the list; 0 for none.</param>
    public void SetData(ItemData[] items, Action? act = null, uint titleId = 404, uint showNote = 405) =>
        Fill(items, (row, entries) => row.SetData(entries, null, Dotip: true), act, titleId, showNote);

    /// <inheritdoc cref="SetData(ItemData[], Action?, uint, uint)"/>
    public void SetData(GetItemBoxData[] rewards, Action? act = null, uint titleId = 404, uint showNote = 405) =>
        Fill(rewards, (row, entries) => row.SetData(entries, null), act, titleId, showNote);

    private void Fill<T>(T[] entries, Action<ItemObjRow, List<T>> fill, Action? act, uint titleId, uint showNote)
    {
        ClickAction = act;
        TitleText.Content = PromptTexts.Get(titleId);
        NoteArea.Active = showNote != 0;
        NoteText.Content = showNote == 0 ? "" : Settings.GetString(showNote);
        var rows = (Math.Max(entries.Length, LeastCells) + RowLength - 1) / RowLength;
        Scroller.Show<ItemObjRow>(rows, (row, index) => fill(row, [.. entries.Skip(index * RowLength).Take(RowLength)]));
    }

    protected override void OnCreated() => OKClickBtn.Clicked = Close;

    protected override void OnStart() => PlaySound("system/tip_information");

    public override void Close()
    {
        base.Close();
        ClickAction?.Invoke();
    }
}
