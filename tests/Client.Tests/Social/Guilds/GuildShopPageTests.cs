/*
 * Raises a guild action by hand and checks that the shop page keeps the guild it carries and
 * thanks the player with the item's name and amount.
 */
using Client.Tests.Hub;
using GameCore;
using GameCore.GuildsGameCore;
using GameCore.ItemsGameCore;
using GuildSpace;
using Vyr.Engine;

namespace Client.Tests.Social;

public sealed class GuildShopPageTests : MainScreenTest
{
    [Fact]
    public void AGiftIsThankedForAndItsGuildKept()
    {
        // The page must exist before the action is raised, or nobody would be listening.
        var page = new SceneObject("Shop").Add<GuildShopPage>();
        var guild = new GuildData { Name = "Lamps" };
        Get<Assets.Modules.Guilds.GuildManager>().RecvGuildAction.Raise(new GuildAction
        {
            m_ActType = GuildAction.ActType.SendRequestItem_Success, GuildDataS = [guild], GetItems = [new ItemData(Guid.Empty, 9, 5)],
        });

        Assert.Same(guild, page.GuildData);
        Assert.Equal(Settings.Strings.Format(4112, Settings.Items.Find(9)!.ItemName, 5), Player.ReadMessage());
    }
}
