using Vyr.Engine;

namespace Vyr.Story;

// Up to three answers, each of which leads to a step of its own.
public sealed partial class DialogWnd
{
    [Wired] private SceneObject OptionArea = null!;
    [Wired] private CellGroup OptionGroupAnchor = null!;

    /// <summary>They end before the first that is not set or has no line.</summary>
    private List<(uint Step, string Text)> FindOptions()
    {
        var step = PlayingInfo;
        (uint Line, uint Step)[] options =
            [(step.uOption1TalkId, step.uOption1NextDialogId), (step.uOption2TalkId, step.uOption2NextDialogId), (step.uOption3TalkId, step.uOption3NextDialogId)];
        return [.. options.Select((option, i) => (option.Step, Line: FindLine(option.Line, "CheckNextOrOption", $" (option {i + 1})")))
            .TakeWhile(option => option.Line != null).Select(option => (option.Step, option.Line!.Content))];
    }

    private void CheckHaveOption()
    {
        var options = FindOptions();
        if (options.Count == 0)
            return;
        OptionArea.Active = true;
        DialogFinPic.Active = NarrationFinPic.Active = false;
        OptionGroupAnchor.Show<DialogOption, (uint Step, string Text)>(options, (button, option) =>
        {
            button.SetData(option.Step, option.Text);
            button.OnClick = ClickOption;
        });
    }

    private void ClickOption(DialogOption option)
    {
        OptionArea.Active = false;
        GoTo(option.m_OptionID);
    }
}
