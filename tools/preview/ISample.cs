using Vyr.Engine;

namespace Vyr.Tools.Preview;

/// <summary>
/// Fills a window so that it can be looked at without a game around it. The class "MailWndSample" belongs to the layout
/// "MailWnd"; one that names a layout of its own is opened by its name, and the others are chosen with --data.
/// </summary>
public interface ISample
{
    /// <summary>The layout that it fills, if that is not the one of its name.</summary>
    string? Layout => null;

    /// <summary>Runs before the layout is opened: for what its created steps look for.</summary>
    void Prepare()
    {
    }

    /// <summary>Runs right after the layout was opened.</summary>
    void Fill(SceneObject window);
}
