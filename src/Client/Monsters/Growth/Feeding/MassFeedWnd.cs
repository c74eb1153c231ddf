/*
 * Lets the player pick an amount of one treat and compares the monster's values before and after
 * it. SetData ties the picker to UpdateInfo, which redraws stock and gains at each change, and the
 * feed button sends the amount. RecvFeedMonster then closes the window whatever the result.
 */
using Assets.Modules.Battle;
using Assets.Modules.Monsters;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using HeroSpace;
using ItemSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>Asks how many of a treat a monster gets, and shows what they will make of it.</summary>
[Window("GUI/Monster/MassFeedWnd")]
public sealed class MassFeedWnd : Popup
{
    [Wired] private ItemObj ItemIcon = null!;
    [Wired] private Text ItemName = null!;
    [Wired] private Text ItemDesc = null!;
    [Wired] private AmountPicker Amount = null!;
    [Wired] private CostRow Stock = null!;
    [Wired] private CellGroup AbleChanges = null!;
    [Wired] private Button FeedBtn = null!;
    [Wired] private Button CancelBtn = null!;

    /// <summary>Runs when the monster has eaten.</summary>
    public Action? Fed { get; set; }

    /// <param name="feedTimes">How many treats the monster has room for.</param>
    public void SetData(ItemData stack, ItemSetting food, BHero monster, int feedTimes)
    {
        ItemIcon.SetData(food);
        ItemName.Content = food.ItemName;
        ItemDesc.Content = food.ItemDesc;
        // Set before Begin, so that the starting amount can already reach UpdateInfo.
        Amount.Changed = amount => UpdateInfo(stack, food, monster, amount);
        // The smaller of room and stock: room for 8 and a stack of 5 give 5. The cast would turn a
        // negative number into a huge one, so feedTimes must not be below 0; FeedPage passes at
        // least 1.
        Amount.Begin((uint)Math.Min(feedTimes, stack.Count));
        FeedBtn.Clicked = () =>
            Ask<M2C_FeedMonster>(() => Service<MonsterManager>().SendFeedMonster(monster.Id, stack.SettingId, Amount.Value), RecvFeedMonster);
    }

    protected override void OnCreated() => CancelBtn.Clicked = Close;

    private void UpdateInfo(ItemData stack, ItemSetting food, BHero monster, uint amount)
    {
        Stock.SetData(new Cost(food.ItemName, food.IconPath(), stack.Count, amount));
        // Gains grow in step with the amount: 4 treats of 2.5 each are compared as 10 more.
        AbleChanges.Show<CompareRow, (AbleObj.Able Able, float Gain)>(MonsterAbles.GetGains(food), (row, change) =>
            row.SetData(MonsterAbles.Get(monster, change.Able), MonsterAbles.Get(monster, change.Able, change.Gain * amount), monster.DmgType));
    }

    private void RecvFeedMonster(M2C_FeedMonster reply) => Close(reply.Result == M2C_FeedMonster.ResultType.Success ? Fed : null);
}
