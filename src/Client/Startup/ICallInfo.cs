using System.Collections;

namespace Assets.GameStartLoadSpace;

/// <summary>Where the steps of the start-up report to: the title's loading window, or a tool's log.</summary>
public interface ICallInfo
{
    /// <param name="progess">The share of the download that is done, from 0 to 1.</param>
    void SetProgess(float progess);

    /// <summary>Replaces the line that says what is going on.</summary>
    void SetInfo(string info);

    /// <summary>Shows a message that holds everything up. Its one button runs the action, if any, and closes it.</summary>
    void SetAlert(string text, string okBtnString, Action? okFunc);

    /// <summary>Shows the progress bar, because something has to be downloaded.</summary>
    IEnumerator SetBarShow();

    /// <summary>Changes to the look that entertains while the download runs; the player has agreed to it.</summary>
    IEnumerator SetLoadingInfoShow();
}
