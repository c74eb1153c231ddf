using Vyr.Engine;
using Vyr.Ui;

namespace Client.Tests;

/// <summary>The main screen of a player whose server answers.</summary>
public abstract class SignedInScreenTest : FlowTest
{
    protected SignedInScreenTest()
    {
        Assert.True(LogIn("ann"));
        // Past all tutorials.
        (Character.TStep, Character.TFlag) = (10, -1);
        Character.FirstLoginToday = false;
        EnterHub();
    }

    protected static T Window<T>()
        where T : Component => Scenes.FindComponent<T>() ?? throw new InvalidOperationException($"There is no {typeof(T).Name}.");

    protected static void Click<T>(string button)
        where T : Component => Window<T>().Object.Find(button)!.Get<Button>()!.Click();

    protected static void Write<T>(string field, string text)
        where T : Component => Window<T>().Object.Find(field)!.Get<InputField>()!.Text = text;

    protected static string Read<T>(string text)
        where T : Component => Window<T>().Object.Find(text)!.Get<Text>()!.Content;

    /// <summary>Waits for a window.</summary>
    protected static T Await<T>()
        where T : Component
    {
        Player.WaitFor(() => Scenes.FindComponent<T>() != null);
        return Window<T>();
    }

    /// <summary>Waits for a message, presses its button and tells what it said.</summary>
    protected static string ReadMessage()
    {
        Await<AlertMessage>();
        var message = Read<AlertMessage>("Message");
        Click<AlertMessage>("OKClickBtn");
        return message;
    }
}
