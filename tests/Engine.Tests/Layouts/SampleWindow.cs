/*
 * Gives layouts two components to fill: wired members take elements, public properties take
 * attributes, and OnCreated keeps the title's text as it was at that step.
 */
using Vyr.Engine;

namespace Engine.Tests;

internal sealed class SampleWindow : Component
{
    [Wired("Cell")]
    public Template CellTemplate = null!;

    [Wired]
    public Text[] Stars = null!;

    [Wired("Panel")]
    public SceneObject PanelObject = null!;

    [Wired]
    public Text Last = null!;

    [Wired]
    public Text? Missing;

    [Wired]
    private Text m_Title = null!;

    public int Count { get; set; }

    public float Speed { get; set; }

    public List<string> Names { get; set; } = [];

    public string? TitleWhenCreated { get; private set; }

    protected override void OnCreated() => TitleWhenCreated = m_Title.Content;
}

/// <summary>
/// Title is not nullable, so a layout without a matching Text is refused.
/// </summary>
internal sealed class SampleHolder : Component
{
    [Wired]
    public Text Title = null!;
}
