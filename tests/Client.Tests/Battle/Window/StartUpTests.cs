using Assets.Modules.Battle;
using Assets.Modules.Maps;
using Engine.Tests;
using GameCore;
using GameCore.BattleGameCore;
using Vyr.Engine;

namespace Client.Tests.Battle.Window;

public sealed class StartUpTests : BattleFlowTest
{
    [Theory]
    [InlineData("BattleVyr/10001", "{}#1#2", "BattleMapData Length error")]
    [InlineData("BattleVyr/10001", "{#1", "BattleInfo FromJson Failed.")]
    [InlineData("StageInfoVyr/100101", "{\"cBirthType\":", "MapUnitBirthPos FromJson Error")]
    public void ABrokenFileIsToldAndLeadsHome(string name, string text, string complaint)
    {
        using var folder = new TempFolder();
        var path = Path.Combine(folder.Root, "Bundles", name + ".txt");
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        var broken = new ContentFolder(folder.Root);
        Scenes.Loaded += Break;
        try
        {
            Get<MapManager>().SendBattleStart(FirstStage, BattleType.Normal);
            Assert.Equal(Settings.GetString(136), Player.ReadMessage());
        }
        finally
        {
            Scenes.Loaded -= Break;
            Asset.RemoveSource(broken);
        }

        AwaitHub();
        Assert.Contains(Errors, error => error.Contains(complaint));
        Forgive(complaint, "loadmap fail", "lacks a side");
        Assert.Equal(0u, Get<BattleManager>().StageID);
        Enter();

        // Each scene opens its bundles anew, and what came last counts.
        void Break(Scene scene, SceneMode mode) => Asset.AddSource(broken);
    }
}
