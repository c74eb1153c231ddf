/*
 * Starts the dialog editor for each test and wraps the presses, typing and clicks that the tests
 * share. Press and Type wait until the editor has stopped loading, and the other actions are
 * mostly built on them, so calls can follow one another directly. Begin or Load gives the editor a
 * step to edit, and UseMap gives it a board, which Click and Place need.
 */
using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Tools;

namespace Client.Tests.Tools;

/// <summary>The dialog editor, and what a designer's hands do in it.</summary>
public abstract class DialogEditorTest : ToolTest
{
    protected const uint Rowan = 10001, Marin = 10002;

    protected DialogEditorTest() => ContentCopy.StartTool<DialogEditor>();

    /// <summary>
    /// Looked up at each use, also while its object is inactive.
    /// </summary>
    protected static DialogEditor Editor => Scenes.FindComponent<DialogEditor>(includeInactive: true)!;

    /// <summary>
    /// Null until a step exists, so call Begin or Load first.
    /// </summary>
    protected static DialogInfo Edited => Editor.Step!;

    protected static string LogLine => Read("LogPrint");

    protected static string Read(string name) => Player.Read<DialogEditor>(name);

    protected static void Press(params string[] buttons)
    {
        // Waits after each button, since the next one might otherwise act on a stage that is still
        // loading.
        foreach (var button in buttons)
        {
            Player.Press<DialogEditor>(button);
            AwaitStage();
        }
    }

    protected static void Type(string field, object text)
    {
        Player.Type<DialogEditor>(field, $"{text}");
        // Enter makes the editor take the text; tests that need it to stay uncommitted call
        // Player.Type themselves.
        Player.Press(Key.Enter);
        AwaitStage();
    }

    protected static void Open(DialogEditor.DetailType page, string? tabBox = null, int tab = 0)
    {
        // The page's number in the enum is also the number of its tab.
        Player.PressTab(Spot.In<DialogEditor>("MainTabBox"), (int)page);
        if (tabBox != null)
            Player.PressTab(Spot.In<DialogEditor>(tabBox), tab);
    }

    protected static void Begin(uint id, int steps = 1)
    {
        Type("LoadInfoInput", id);
        Press([.. Enumerable.Repeat("AddDialogInfoBtn", steps)]);
    }

    protected static void Load(object id)
    {
        Type("LoadInfoInput", id);
        Press("ImportDataBtn");
    }

    protected static void UseMap(string map)
    {
        Open(DialogEditor.DetailType.BgDetail, "SubBackgroundTabBox", 1);
        Type("LoadMapSceneInput", map);
        // Ends on the page where figures are placed, so Place can follow at once.
        Open(DialogEditor.DetailType.SDDetail);
    }

    protected static void Click(int x, int y)
    {
        var cell = Editor.m_battleBase!.GetBattleCell(x, y)!.Object;
        Player.Press(Spot.InWorld(cell.Position, cell, Editor.m_battleBase.m_BCamera));
    }

    protected static void Place(uint hero, int x, int y)
    {
        // The cell comes first, because SetSDBtn puts the hero on the chosen cell.
        Click(x, y);
        Type("GroupIDInput", hero);
        Press("SetSDBtn");
    }

    protected List<DialogInfo> Saved(object id)
    {
        // Reads the exported file, not the editor, and fails the test if it can't be parsed.
        Assert.True(DialogScript.TryRead(Files.Read($"DialogVyr/{id}.txt"), out var steps));
        return steps;
    }

    private static void AwaitStage() => Player.WaitFor(() => !Editor.m_bIsLoading);
}
