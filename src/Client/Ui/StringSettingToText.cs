using GameCore;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Shows a text of the game data.</summary>
public sealed class StringSettingToText : GameComponent
{
    /// <summary>Takes the words; the text on the same object, unless a layout names another.</summary>
    public Text? Text;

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
        var words = Settings.Strings?.GetString(StringId);
        Text ??= Get<Text>();
        if (string.IsNullOrEmpty(words) || Text == null)
            return;
        Text.Content = words;
        if (AutoResetWidth)
            Text.ReSetSize(0, 0);
    }
}
