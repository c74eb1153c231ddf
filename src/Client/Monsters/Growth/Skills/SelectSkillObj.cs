/*
 * Shows one learnable skill with its price in echoes. SetData decides whether it can be had and
 * records the reason in _obstacle if not; a press then either reports to the owner or shows that
 * reason as a tip.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillGameCore;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>A skill to be learned, with the echoes that it takes. It is covered while the monster can't have it.</summary>
public sealed class SelectSkillObj : GameComponent
{
    private const uint OneUniqueString = 2361;
    private const uint NoEchoesString = 2359;

    [Wired(".")] private Button Btn = null!;
    [Wired] private Image Icon = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text Echoes = null!;
    [Wired] private SceneObject Mask = null!;
    [Wired] private SceneObject Select = null!;

    private uint _obstacle;

    public Action? OnClickSelectSkill { get; set; }

    public SkillSetting? SkillSetting { get; private set; }

    public bool IsSelect
    {
        set => Select.Active = value;
    }

    public void SetData(BHero monster, SkillSetting skill)
    {
        SkillSetting = skill;
        Icon.Load(skill.IconPath());
        Name.Content = skill.Name;
        var isSecondUnique = skill.IsUnique && monster.AllSkill.Any(known => known.xmlData is { IsUnique: true });
        // A second unique skill gets no price, which also makes isOpen false however many echoes
        // are owned.
        var price = isSecondUnique ? null : MonsterSkills.Quote(skill, Settings);
        var purse = Holdings.Purse;
        var isOpen = price != null && purse.CanPay(price.Value);
        // Shows owned against needed, such as "3 / 10". A second unique skill shows the rule
        // instead, and a skill without a price shows nothing.
        Echoes.Content = isSecondUnique ? Settings.GetString(OneUniqueString) : price is { } echoes ? $"{purse.CountMaterial(echoes)} / {echoes.Count}" : "";
        Echoes.Color = CostView.ColorOf(isOpen);
        Mask.Active = !isOpen;
        _obstacle = isSecondUnique ? OneUniqueString : NoEchoesString;
    }

    protected override void OnCreated() => Btn.Clicked = () =>
    {
        // The cover doubles as the state: what SetData last decided holds until it runs again.
        if (!Mask.Active)
            OnClickSelectSkill?.Invoke();
        else
            SimpleTipObj.Create(_obstacle);
    };
}
