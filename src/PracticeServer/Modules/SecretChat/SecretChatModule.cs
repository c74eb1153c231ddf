using GameCore.SecretChatGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.SecretChat;

public class SecretChatModule : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadSecretChat()];
}
