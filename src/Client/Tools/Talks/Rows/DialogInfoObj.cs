using Assets.Modules.Dialog;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>A step in the editor's strip.</summary>
public sealed class DialogInfoObj : Component
{
    private static readonly Color[] Marks = [Color.White, new(1, 1, 0.6f), new(0.6f, 1, 0.6f), new(1, 0.6f, 0.6f)];

    [Wired("Caption")] private Text IndexText = null!;
    [Wired(".")] private Image DialogTypePic = null!;
    [Wired(".")] private Button _button = null!;
    [Wired] private SceneObject SelectArea = null!;

    public void SetData(DialogInfo step, bool isSelected, Action OnClick)
    {
        (IndexText.Content, SelectArea.Active, _button.Clicked) = ($"{step.uDialogInfoID % ScriptDraft.StepsOfTalk}", isSelected, OnClick);
        DialogTypePic.Color = step.cDialogType < Marks.Length ? Marks[step.cDialogType] : Color.White;
    }
}
