using Vyr.Engine;

namespace MapSpace;

/// <summary>One condition for winning or losing, or the words of a goal.</summary>
public sealed class FinObj : Component
{
    [Wired] private SceneObject FinPic = null!;
    [Wired] private Text FinText = null!;

    public void SetData(string finText)
    {
        SetOpinionData(finText);
        FinPic.Active = true;
    }

    /// <summary>A goal has its star instead of the mark.</summary>
    public void SetOpinionData(string opinionText)
    {
        Object.Active = true;
        FinText.Content = opinionText;
    }

    public void Empty()
    {
        FinText.Content = "";
        Object.Active = false;
    }
}
