/*
 * Writes and reads talk scripts as text, without the engine. A round trip must give the same text,
 * and reading must keep what it can while its result tells whether anything was lost.
 */
using Assets.Modules.Dialog;

namespace Client.Tests.Story;

public class DialogScriptTests
{
    [Fact]
    public void AScriptComesBackToTheByte()
    {
        // The first step has text full of the separators of the format, which must not split it;
        // the last has nothing set.
        DialogInfo[] steps =
        [
            new() { uDialogInfoID = 101, pTalkSEId = "50%; #1 \"ok\"", aDialogHeros = [new() { uDialogHeroId = 1 }, new() { uDialogHeroId = 2 }] },
            new() { uDialogInfoID = 102, pDefandersPos = [new(3, 4)], aDialogSDList = [new() { pSDHeroInfoId = "a", vTargetPosList = [new(1, 2)] }] },
            new(),
        ];
        var text = DialogScript.Write(steps);
        Assert.True(DialogScript.TryRead(text, out var copy));
        Assert.Equal(text, DialogScript.Write(copy));
        Assert.Equal("50%; #1 \"ok\"", copy[0].pTalkSEId);
        Assert.Equal([2, 0, 0], copy.Select(step => step.aDialogHeros.Count));
        // The third part is the empty step, so this fixes the order of its fields and defaults
        // such as a focus of -1.
        Assert.StartsWith(
            "{\"uDialogInfoID\":0,\"cDialogType\":0,\"cCameraBetweenType\":0,\"cCameraMoveType\":0,\"cCameraZoomFuncType\":0," +
            "\"aCameraFocusPos\":{\"x\":-1,\"y\":-1},", text.Split(";\r\n")[2]);
        Assert.EndsWith("\"pDefandersPos\":[]}#\r\n#\r\n", text);
    }

    [Theory]
    [InlineData("{};{};\r\n", true)]
    [InlineData("{};;{}", false)]
    [InlineData(" ", false)]
    public void OnlyAfterTheLastStepASeparatorLosesNothing(string text, bool isWhole) => Assert.Equal(isWhole, DialogScript.TryRead(text, out _));

    [Fact]
    public void AnUnreadableStepIsReportedAndTheRestIsKept()
    {
        // A semicolon ends a step and a percent sign a hero. The hero "{x}" and the step "oops"
        // can't be read: both are left out, the result is false, and hero 5 and steps 1 and 3
        // remain.
        Assert.False(DialogScript.TryRead("{\"uDialogInfoID\":1}#{\"uDialogHeroId\":5}%{x}%#;oops;{\"uDialogInfoID\":3}", out var steps));
        Assert.Equal([1u, 3u], steps.Select(step => step.uDialogInfoID));
        Assert.Equal(5u, Assert.Single(steps[0].aDialogHeros).uDialogHeroId);
    }
}
