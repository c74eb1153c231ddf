using System.Collections;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Lets the player mend a text that was refused.</summary>
public static class WritingAgain
{
    /// <summary>Puts the caret back into the field as soon as the message that says why is gone.</summary>
    public static void WriteAfterMessage(this InputField field) => field.StartRoutine(Return(field));

    private static IEnumerator Return(InputField field)
    {
        // The message may come later in this frame.
        yield return null;
        yield return Wait.While(() => WindowHost.Find<AlertMessage>() != null);
        field.Write();
    }
}
