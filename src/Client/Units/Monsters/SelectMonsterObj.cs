/*
 * Fills a cell with a monster's picture, name and exploration bonus, and runs the caller's action
 * on a click. The action is replaced with each SetData, so a reused cell answers for the monster
 * it shows now.
 */
using ExploreSpace;
using GameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>A monster to pick, with the help that it gives on explorations.</summary>
public sealed class SelectMonsterObj : GameComponent
{
    [Wired] private Button Ground = null!;
    [Wired] private Image HeadPic = null!;
    [Wired] private Text MonsterName = null!;
    [Wired] private Text Help = null!;
    [Wired] private Text HelpsWith = null!;

    public void SetData(MonsterSetting monster, Action picked)
    {
        Ground.Clicked = picked;
        HeadPic.Load(monster.IconPath());
        MonsterName.Content = monster.Name;
        Help.Content = monster.AdditionDesc;
        // Values below Explore1 name no single exploration and leave the text blank. From there
        // on, the distance from AllExplore is added to the first name's string id to find the
        // exploration's name.
        HelpsWith.Content = monster.AdditionExplore < ExploreAddition.Explore1 ? ""
            : $"Only: {Settings.GetString(ExploreObj.NameStrings + (uint)(monster.AdditionExplore - ExploreAddition.AllExplore))}";
    }
}
