namespace Vyr.Ui;

/// <summary>Names the layout from which <see cref="WindowHost"/> opens a window, such as "GUI/Mail/MailWnd".</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class WindowAttribute(string layout) : Attribute
{
    public string Layout => layout;

    /// <summary>Whether several can be open at once, as messages can.</summary>
    public bool Stacks { get; init; }

    /// <summary>Whether its layout is a canvas of its own, which stands at the top of the scene instead of in a layer.</summary>
    public bool StandsAlone { get; init; }
}
