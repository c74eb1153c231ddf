/*
 * Previews the fusion of monsters, from the choice to the show and the inherited skills.
 * FusionSample opens the monster window on its fusion page and passes that page to Fuse, which
 * derived samples override to show another stage.
 */
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;
using MonsterSpace;
using Vyr.Hub;

namespace Vyr.Tools.Preview;

/// <summary>The cauldron, with one of its two monsters chosen.</summary>
internal class FusionSample : MonsterWndSample
{
    /// <summary>
    /// Throws if the player has no monster of this kind, so the kinds used here must be among the
    /// loaded ones.
    /// </summary>
    protected static MonsterData First(uint kind) => Get<MonsterManager>().GetAll().First(monster => monster.SettingId == kind);

    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        MonsterWnd.Open(openFusionPage: true);
        Fuse(MonsterWnd.Instance!.Object.GetBelow<FusionPage>()!);
    }

    protected virtual void Fuse(FusionPage page) => page.ShowCheckFusionPage(OwnedMonsters.Build(First(30014)));
}

internal sealed class FusionPreviewSample : FusionSample
{
    protected override void Fuse(FusionPage page)
    {
        // The log has to be loaded before the preview of the same pair opens.
        Get<FusionLogManager>().LoadData([new FusionLogData(Guid.Empty, 30005, 30014, "30014/30005")]);
        FusionPreviewWnd.Open(OwnedMonsters.Build(First(30005)), OwnedMonsters.Build(First(30014)));
    }
}

/// <summary>Give it <c>--after</c> to see a moment of the show.</summary>
internal sealed class FusionShowSample : FusionSample
{
    protected override void Fuse(FusionPage page) => page.RunFusionAni(First(30014), First(30004), First(30002));
}

internal sealed class FusionSkillsSample : FusionSample
{
    protected override void Fuse(FusionPage page)
    {
        var monster = First(30015);
        monster.State = (byte)MonsterData.MonsterState.OnFusion;
        // Adds the skills of a second monster to its own, so there are more to choose from.
        monster.SkillDatas = [.. monster.SkillDatas, .. First(30016).SkillDatas];
        page.ShowSelectInheritSkillPage(monster);
        // Leaves the first skill alone and clicks the second and third.
        foreach (var cell in page.Object.GetAllBelow<InheritSkillObj>().Skip(1).Take(2))
            cell.Object.Find("MyButton")!.Get<Vyr.Engine.Button>()!.Click();
    }
}
