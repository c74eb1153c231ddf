namespace Vyr.Ui;

// What the tutorial asks of the main screen.
public sealed partial class MainScreen
{
    /// <summary>The server has taken the answer to the question whether to skip the tutorial.</summary>
    public void GoToTutorialBattle1()
    {
    }
}
