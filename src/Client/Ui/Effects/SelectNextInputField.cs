using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Passes the keyboard on to the field beside this one after each entry.</summary>
public sealed class SelectNextInputField : Component
{
    protected override void OnStart()
    {
        var siblings = Object.Parent?.Children;
        var next = siblings?.ElementAtOrDefault(Object.SiblingIndex + 1)?.Get<InputField>();
        if (next == null || Get<InputField>() is not { } own)
            return;
        own.Changed += _ =>
        {
            // Not for a text that code has set.
            if (own.IsWriting)
                next.Write();
        };
    }
}
