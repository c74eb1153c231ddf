namespace Vyr.Engine;

/// <summary>The text that was copied last, shared with other programs where there is a window.</summary>
public static class Clipboard
{
    private static string _own = "";

    /// <summary>The system's clipboard; set by the host.</summary>
    internal static (Func<string> Read, Action<string> Write)? System { get; set; }

    public static string Text
    {
        get => System?.Read() ?? _own;
        set
        {
            _own = value;
            System?.Write(value);
        }
    }
}
