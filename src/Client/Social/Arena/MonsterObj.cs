using Assets.Modules.Battle;
using GameCore;
using GameCore.MonstersGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace PvpSpace;

/// <summary>One place of an arena party, in small: a monster with its rank, element and level, or nobody.</summary>
public sealed class MonsterObj : GameComponent
{
    internal const uint LevelString = 20;

    [Wired] private Image Icon = null!;
    [Wired] private Image Rank = null!;
    [Wired] private Image Element = null!;
    [Wired] private Text Lv = null!;
    [Wired] private SceneObject EmptyTip = null!;

    /// <summary>Its cell on the board, for whoever wants to note one.</summary>
    public GridPos Pos { get; set; }

    /// <summary>Fills the places in order with the monsters that the game data know, and empties the rest.</summary>
    public static void ShowParty(MonsterObj[] places, IEnumerable<(uint Id, int Level)> party)
    {
        var monsters = party.Select(member => (Row: Settings.Monsters.Find(member.Id), member.Level)).Where(member => member.Row != null).ToList();
        foreach (var (i, place) in places.Index())
        {
            if (i < monsters.Count)
                place.SetData(monsters[i].Row, monsters[i].Level);
            else
                place.Empty();
        }
    }

    public void SetData(BHero? monster)
    {
        if (monster?.xmlMonster == null)
            EngineLog.Error(monster == null ? "monster is null" : "monster is not exist");
        else
            SetData(monster.xmlMonster, monster.Level);
    }

    public void SetData(MonsterSetting? monster, int level)
    {
        if (monster == null)
        {
            EngineLog.Error("monster setting is null");
            return;
        }
        EmptyTip.Active = false;
        Icon.Load(monster.IconPath());
        Rank.Load(ItemExtensions.FrameFolder + HeroOtherExtensions.GetIconRankName((int)monster.Rare));
        Element.Load(ItemExtensions.FrameFolder + monster.ElementPicName());
        Lv.Content = Settings.Format(LevelString, level);
    }

    public void SetPos(int x, int y) => Pos = new(x, y);

    public void Empty()
    {
        Icon.Load(null);
        Rank.Load(null);
        Element.Load(null);
        Lv.Content = "";
        EmptyTip.Active = true;
    }
}
