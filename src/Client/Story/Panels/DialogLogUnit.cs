/*
 * Shows one line of a talk as an entry of the log, which DialogLogWnd copies from a template and
 * fills through SetData.
 */
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;

namespace Vyr.Story;

/// <summary>One line in the log of a talk.</summary>
public sealed class DialogLogUnit : Component
{
    [Wired] private Text TalkName = null!;
    [Wired] private Text TalkContent = null!;

    public DialogSetting? m_Dialog { get; private set; }

    public void SetData(DialogSetting line)
    {
        m_Dialog = line;
        (TalkName.Content, TalkContent.Content) = (line.TalkName, line.Content);
        // Without a speaker the name is hidden and the text turns italic.
        TalkName.Object.Active = line.TalkName != "";
        TalkContent.IsItalic = line.TalkName == "";
    }
}
