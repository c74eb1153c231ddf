using GameCore;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>A help panel inside a window: a title and a text, gone at a touch.</summary>
public sealed class DescriptArea : GameComponent
{
    [Wired] private Button DescriptAreaBlockBtn = null!;
    [Wired] private Text TitleVal = null!;
    [Wired] private Text Agreement = null!;

    public Action? CloseAction { get; set; }

    public void SetDescriptAreaText(uint title, uint agreement)
    {
        TitleVal.Content = Settings.GetString(title);
        Agreement.Content = Settings.GetString(agreement);
    }

    protected override void OnCreated() => DescriptAreaBlockBtn.Clicked = () =>
    {
        CloseAction?.Invoke();
        Object.Active = false;
    };
}
