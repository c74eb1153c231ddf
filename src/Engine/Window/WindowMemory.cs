namespace Vyr.Engine;

/// <summary>How large the player left the window, for the next start. One that filled the screen fills it again.</summary>
internal sealed class WindowMemory
{
    private const string SizeKey = "WindowSize", FullKey = "WindowIsFull";

    private bool _isFull = Preferences.GetInt(FullKey) == 1;

    /// <summary>Its size while it doesn't fill the screen, in pixels of a screen on which nothing is enlarged.</summary>
    public (int Width, int Height) Size { get; private set; } = ReadSize();

    /// <summary>For the window that has just opened, perhaps on a smaller screen than last time.</summary>
    public void Restore(nint window)
    {
        // Where the system tells no frames, a window that was cut to the screen would pass for one that fits.
        var isCut = Size.Width > Reduce(Screen.Pixels.X) || Size.Height > Reduce(Screen.Pixels.Y);
        if (_isFull || isCut || !WindowSystem.HasRoom(window))
            WindowSystem.FillScreen(window);
    }

    public void Note(nint window)
    {
        if (WindowSystem.IsMinimized(window))
            return;
        _isFull = WindowSystem.FillsScreen(window);
        if (!_isFull)
            Size = (Reduce(Screen.Pixels.X), Reduce(Screen.Pixels.Y));
    }

    public void Keep()
    {
        Preferences.Set(SizeKey, $"{Size.Width}x{Size.Height}");
        Preferences.Set(FullKey, _isFull ? 1 : 0);
    }

    private static int Reduce(float pixels) => (int)MathF.Round(pixels / WindowSystem.Enlargement);

    private static (int Width, int Height) ReadSize() =>
        Preferences.GetText(SizeKey).Split('x') is [var x, var y] && int.TryParse(x, out var width) && int.TryParse(y, out var height)
            ? (Math.Max(width, (int)Screen.Reference.X / 2), Math.Max(height, (int)Screen.Reference.Y / 2))
            : ((int)Screen.Reference.X, (int)Screen.Reference.Y);
}
