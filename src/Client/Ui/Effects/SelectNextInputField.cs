using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Passes the keyboard on to the field beside this one after each entry.</summary>
public sealed class SelectNextInputField : Component
{
    protected override void OnStart()
    {
        var siblings = Object.Parent?.Children;
        var next = siblings?.ElementAtOrDefault(Object.SiblingIndex + 1)?.Get<InputField>();
        if (next != null && Get<InputField>() is { } own)
            own.Changed += _ => next.Write();
    }
}
