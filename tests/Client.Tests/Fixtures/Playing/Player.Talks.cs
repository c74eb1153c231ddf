using System.Collections;
using Vyr.Story;
using Vyr.Ui;

namespace Client.Tests;

public static partial class Player
{
    /// <summary>Set by tests of the story. All others skip each talk as soon as it takes taps.</summary>
    public static bool ReadsTalks { get; set; }

    public static IEnumerator SkipTalks()
    {
        ReadsTalks = false;
        while (true)
        {
            if (!ReadsTalks && WindowHost.Find<DialogWnd>() is { m_CanClick: true } talk)
                talk.Skip();
            yield return null;
        }
    }
}
