using Assets.Modules.Characters;
using Vyr.Engine;

namespace ChatSpace;

/// <summary>A message: the player's own stand on the right, those of others on the left.</summary>
public sealed class ChatShowObj : GameComponent
{
    [Wired] private ChatBubble ChatObjLeft = null!;
    [Wired] private ChatBubble ChatObjRight = null!;

    public void SetData(ChatMessage message, Action<Guid, SceneObject>? clickHeroPic, Action<Guid>? clickGuildApply)
    {
        var isOwn = message.Sender == Service<Character>().Id;
        ChatObjLeft.Object.Active = !isOwn;
        ChatObjRight.Object.Active = isOwn;
        var bubble = isOwn ? ChatObjRight : ChatObjLeft;
        (bubble.OnClickHeroPic, bubble.OnClickGuildApply) = (clickHeroPic, clickGuildApply);
        bubble.SetData(message, isOwn);
    }
}
