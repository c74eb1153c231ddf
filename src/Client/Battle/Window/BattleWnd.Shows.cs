using System.Collections;

namespace BattleSpace;

// What the window announces across the screen.
public sealed partial class BattleWnd
{
    private bool _isShowing;

    public IEnumerator BattleStartAnim(Action callBack)
    {
        // PENDING(window): the card of conditions and the show.
        yield return null;
        callBack();
    }

    /// <summary>No tap counts until the show is over.</summary>
    private IEnumerator Undisturbed(IEnumerator show)
    {
        _isShowing = true;
        try
        {
            yield return show;
        }
        finally
        {
            _isShowing = m_bIsAniming = false;
        }
    }

    // PENDING(window)
    private static IEnumerator ShowTurnBanner(bool isEnemy)
    {
        yield return null;
    }
}
