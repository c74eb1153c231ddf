using Vyr.Engine;

namespace Vyr.Story;

/// <summary>One of the answers that a talk offers.</summary>
public sealed class DialogOption : Component
{
    [Wired(".")] private Button Button = null!;
    [Wired("Caption")] private Text m_OptionText = null!;

    public Action<DialogOption>? OnClick { get; set; }

    /// <summary>The step that it leads to.</summary>
    public uint m_OptionID { get; private set; }

    public void SetData(uint stepId, string text) => (m_OptionID, m_OptionText.Content) = (stepId, text);

    protected override void OnCreated() => Button.Clicked = ClickObj;

    private void ClickObj() => OnClick?.Invoke(this);
}
