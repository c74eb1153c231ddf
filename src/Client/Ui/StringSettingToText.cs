using GameCore;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Shows a text of the game data in the text on its object.</summary>
public sealed class StringSettingToText : GameComponent
{
    public uint StringId;

    /// <summary>Makes the text's box as wide as its words.</summary>
    public bool AutoResetWidth;

    /// <summary>The words have been set once; before that, an activation shows nothing.</summary>
    public bool Started { get; private set; }

    protected override void OnStart()
    {
        Started = true;
        Show();
    }

    protected override void OnEnabled()
    {
        if (Started)
            Show();
    }

    private void Show()
    {
        var words = Settings?.Strings?.GetString(StringId);
        if (string.IsNullOrEmpty(words) || Get<Text>() is not { } text)
            return;
        text.Content = words;
        if (AutoResetWidth)
            text.ReSetSize(0, 0);
    }
}
