namespace Vyr.Ui;

/// <summary>The message prompt with one button.</summary>
public class AlertMessage
{
    public static void Create(uint stringId)
    {
    }

    public static void Create(string text)
    {
    }
}
