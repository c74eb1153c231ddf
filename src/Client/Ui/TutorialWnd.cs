namespace Vyr.Ui;

/// <summary>The tutorial overlay, one at a time.</summary>
public class TutorialWnd
{
    public static TutorialWnd? Instance { get; protected set; }

    /// <summary>The group of steps that is being played.</summary>
    public uint TutorialGroupId { get; protected set; }

    /// <summary>The server has confirmed a finished group.</summary>
    public virtual void UpdateTutorialFlagCallBack()
    {
    }
}
