/*
 * Fills one row of the block list by finding the other party of the relation, and ties the button
 * to the given release action. An unknown person gets an empty name, but the button still works.
 */
using GameCore.SecretChatGameCore;
using Vyr.Engine;

namespace ChatSpace;

/// <summary>A blocked player, and since when.</summary>
public sealed class ChatBlackObj : GameComponent
{
    [Wired] private ChatHead Head = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text AddTime = null!;
    [Wired] private Button DeleteBtn = null!;

    public void SetData(SecretRelationData block, Guid self, Action release)
    {
        var person = ChatPeople.Find(block.TragetCharacterId(self));
        Head.SetData(person);
        Name.Content = person?.Name ?? "";
        AddTime.Content = ChatTime.Write(block.UpdateTime(self), Service<ServerTimeManager>().ServerTime);
        DeleteBtn.Clicked = release;
    }
}
