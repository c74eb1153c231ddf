/*
 * Shows how many treats a monster can still eat, what they have given it and which ones are at
 * hand. UpdatePage works out CanFeedTimes, on which the shading of the cells and ClickFeedObj
 * rely. A click opens MassFeedWnd with that number, and the window gets PlayAnim to run after a
 * successful feeding.
 */
using Assets.Modules.Battle;
using Assets.Modules.Items;
using Assets.Modules.Mails;
using GameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using HeroSpace;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>The tab on which treats make a monster stronger for good. Every level makes room for more of them.</summary>
public sealed class FeedPage : GrowthPage
{
    [Wired] private CellGroup Ables = null!;
    [Wired] private Text FeedTimes = null!;
    [Wired] private ListView FeedView = null!;
    [Wired] private SceneObject NoFeedTip = null!;
    [Wired] private SceneObject FullTip = null!;
    [Wired] private SceneObject FullForGoodTip = null!;
    [Wired] private GrowthSparks Feed = null!;

    private int CanFeedTimes;

    protected override void OnCreated() => Listen(Service<MailManager>().GiftsClaimed, Refresh);

    protected override void UpdatePage(BHero monster)
    {
        // The limit at this level less the treats eaten, held at 0 or more: 10 and 7 leave 3.
        CanFeedTimes = (int)Math.Max(Settings.GetMonsterFeedLimit(monster.Level) - monster.FeedTimes, 0);
        FeedTimes.Content = $"{CanFeedTimes}";
        // Tells the two tips for a full monster apart: below the highest level another level can
        // still make room.
        var mayGrow = monster.Level < Settings.GetHighestLevel();
        FullTip.Active = CanFeedTimes < 1 && mayGrow;
        FullForGoodTip.Active = CanFeedTimes < 1 && !mayGrow;
        Ables.Show<AbleListObj, AbleEntry>(MonsterAbles.GetFed(monster), (row, able) => row.SetData(able, monster));
        ItemData[] stacks = [.. Service<ItemManager>().GetItemByItemFunction(ItemFunction.MonsterFeed)];
        NoFeedTip.Active = stacks.Length == 0;
        FeedView.Refresh<FeedObj>(stacks.Length, (cell, i) =>
        {
            cell.SetData(stacks[i], monster);
            cell.SetMask(CanFeedTimes < 1);
            cell.ClickAction = ClickFeedObj;
        });
    }

    private void ClickFeedObj(ItemData stack, ItemSetting food)
    {
        // Repeats the test behind the mask, so a click that gets through on a full monster opens
        // nothing.
        if (Hero == null || CanFeedTimes < 1 || WindowHost.Open<MassFeedWnd>() is not { } window)
            return;
        window.Fed = PlayAnim;
        window.SetData(stack, food, Hero, CanFeedTimes);
    }

    private void PlayAnim()
    {
        if (IsRunning)
            Feed.Play(Ables.Object, "rare2");
    }
}
