/*
 * Lists the players blocked by the player and asks before releasing one. UpdatePage redraws the
 * rows, each row's button leads to AskToRelease, and a yes passes the relation's id to
 * DeleteBlack, whose owner does the actual release.
 */
using Assets.Modules.Characters;
using Assets.Modules.SecretChat;
using GameCore;
using GameCore.SecretChatGameCore;
using Vyr.Engine;

namespace ChatSpace;

/// <summary>The players whom the player has blocked, each with a button that lets them speak again.</summary>
public sealed class ChatBlackListPage : GameComponent
{
    private const uint UnblockString = 511;

    [Wired] private ListView m_SecretView = null!;
    [Wired] private SceneObject NobodyHint = null!;

    private readonly Character m_Character = Service<Character>();
    private readonly SecretChatManager m_SecretChatManager = Service<SecretChatManager>();

    /// <summary>Gets the relation to end.</summary>
    public Action<Guid>? DeleteBlack { get; set; }

    public void UpdatePage()
    {
        // A call made while the page is not running is dropped, not remembered.
        if (!IsRunning)
            return;
        var blocks = m_SecretChatManager.GetBlacks(m_Character.Id);
        NobodyHint.Active = blocks.Count == 0;
        m_SecretView.Show<ChatBlackObj>(blocks.Count, (row, i) => row.SetData(blocks[i], m_Character.Id, () => AskToRelease(blocks[i])));
    }

    private void AskToRelease(SecretRelationData block)
    {
        // Somebody who can no longer be found gets an empty name. The name is escaped so that
        // markup in it is not read as part of the alert's text.
        var name = ChatPeople.Find(block.TragetCharacterId(m_Character.Id))?.Name ?? "";
        AlertYesNo.Create(
            null,
            Settings.Strings.Format(UnblockString, TextMarkup.Escape(name)),
            okFunc: () => DeleteBlack?.Invoke(block.Id));
    }
}
