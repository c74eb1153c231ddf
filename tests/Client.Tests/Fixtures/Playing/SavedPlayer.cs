using GameCore.Tests.Sample;
using PracticeServer;
using PracticeServer.Players;

namespace Client.Tests;

internal static class SavedPlayer
{
    /// <summary>Changes what a server has saved of a player. It must not run meanwhile.</summary>
    public static void Change(PracticeServerOptions server, string account, Action<PlayerRecord> change)
    {
        using var folder = new PlayerFolder(server);
        var store = new PlayerStore(folder, SampleData.Settings);
        var record = store.ReadPlayers().Single(player => player.AccountName == account);
        change(record);
        store.Save(store.ReadShared(), record);
    }
}
