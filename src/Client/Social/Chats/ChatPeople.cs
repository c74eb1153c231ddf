using Assets.Modules.Characters;
using Assets.Modules.Chats;
using Assets.Modules.SecretChat;
using GameCore.ChatsGameCore;

namespace ChatSpace;

/// <summary>Who stands behind an id.</summary>
public static class ChatPeople
{
    /// <summary>The player, or somebody who has been met in a chat; nothing for strangers.</summary>
    public static ChatCharacterData? Find(Guid id)
    {
        var self = GData.Instance.GetRequiredService<Character>();
        return id == self.Id
            ? new ChatCharacterData { Id = id, Name = self.Name, Level = self.Level, SetHeroSettingId = self.SetHeroSettingId }
            : GData.Instance.GetRequiredService<ChatManager>().GetSender(id) ?? GData.Instance.GetRequiredService<SecretChatManager>().GetChatCharacter(id);
    }
}
