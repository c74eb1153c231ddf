/*
 * Opens, resumes and ends a player's dungeon run. Enter stores the run as a bit in DungeonCount
 * and fills player.Dungeon with the enemies that DungeonBook creates; Retreat clears both and,
 * when all floors are passed, notes the clear and its one-time bonus. Between the two,
 * DungeonCount alone tells which dungeon is open.
 */
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Dungeons;

/// <summary>Dungeons may be entered once a day.</summary>
public class DungeonModule(GameSettingContext settings, DungeonBook dungeons, RewardGiver rewards) : Module
{
    public M2C_GetDungeonData GetUnits(C2M_GetDungeonData request, Player player) => new() { Datas = [.. player.Dungeon.GetAll()] };

    public M2C_IntoDungeon Enter(C2M_IntoDungeon request, Player player)
    {
        var character = player.Character;
        var open = dungeons.FindOpen(player);
        if (open == null || open.Id != request.DungeonId)
        {
            // Entering the dungeon that is already open skips this block and its daily limit, so a
            // run can be resumed. Another dungeon is refused until Retreat has closed the open
            // one.
            if (open != null || character.DungeonTime.Date == player.Now.Date || !IsOpen(player, request.DungeonId, out var dungeon))
                return new() { Result = (byte)M2C_IntoDungeon.ResultType.NoTime, DungeonId = request.DungeonId };
            character.DungeonTime = player.Now;
            // FindOpen turns this back into a place with Log2: place 3 is stored as 8, and Log2(8)
            // is 3. Zero means that no run is open.
            character.DungeonCount = 1 << dungeons.GetPlace(dungeon);
            player.Dungeon.LoadData(dungeons.CreateEnemies(player, dungeon));
            ForgetFloors(player, dungeon);
        }
        return new() { DungeonId = request.DungeonId, Datas = [.. player.Dungeon.GetAll()], UpdateCharacterData = character };
    }

    public M2C_RetreatDungeon Retreat(C2M_RetreatDungeon request, Player player)
    {
        if (dungeons.FindOpen(player) is { } dungeon)
        {
            // Floors keep their ratings after a full clear; the next Enter resets them.
            if (dungeon.GetAllStageInDungeon().All(player.Stages.StageIsPass))
                NoteClear(player, dungeon);
            else
                ForgetFloors(player, dungeon);
            player.Character.DungeonCount = 0;
            player.Dungeon.LoadData([]);
        }
        return new() { UpdateCharacterData = player.Character };
    }

    private bool IsOpen(Player player, uint dungeonId, out DungeonSetting dungeon) =>
        settings.Dungeons.TryFind(dungeonId, out dungeon!) && dungeon.Open == Solution.YES
        && (dungeon.NeedStageId == 0 || player.Stages.StageIsPass(dungeon.NeedStageId));

    /// <summary>The next run begins on the first floor, and clients read that from the floors' ratings.</summary>
    private static void ForgetFloors(Player player, DungeonSetting dungeon)
    {
        foreach (var floor in dungeon.GetAllStageInDungeon().Select(player.Stages.GetStage).OfType<StageData>())
        {
            floor.Rate = 0;
            player.Changes.Stages.Add(floor);
        }
    }

    private void NoteClear(Player player, DungeonSetting dungeon)
    {
        // Each dungeon has its own bit, so place 2 tests 4. Once it is set, a later clear brings
        // no bonus.
        var bit = 1 << dungeons.GetPlace(dungeon);
        if ((player.Character.DungeonClear & bit) != 0)
            return;
        player.Character.DungeonClear |= bit;
        if (dungeon.FirstBonus != 0)
            rewards.Give(player, Rewards.Item(dungeon.FirstBonus, 1));
    }
}
