namespace Vyr.Ui;

/// <summary>The tutorial overlay, one at a time.</summary>
public class TutorialWnd
{
    public static TutorialWnd? Instance { get; protected set; }
}
