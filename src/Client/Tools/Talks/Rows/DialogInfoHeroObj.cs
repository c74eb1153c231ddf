using Assets.Modules.Dialog;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>A portrait in the editor's list.</summary>
public sealed class DialogInfoHeroObj : GameComponent
{
    [Wired("Caption")] private Text IndexText = null!;
    [Wired(".")] private Button _button = null!;
    [Wired] private SceneObject SelectArea = null!;

    public void SetData(DialogHeroInfo portrait, bool isSelected, Action OnClick) =>
        (IndexText.Content, SelectArea.Active, _button.Clicked) = (Settings.Heros.Find(portrait.uDialogHeroId)?.Name ?? "Nobody", isSelected, OnClick);
}
