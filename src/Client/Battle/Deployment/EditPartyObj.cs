/*
 * Displays one party member in a list slot and forwards drags and clicks together with the slot
 * itself. SetData chooses pictures and marks by the kind of member, ShowCarried may then add the
 * bars for dungeon floors, and Empty turns the slot back into a frame. The state marks IsLock,
 * IsLaunch, IsSelect and IsCannotLaunch live in the scene objects themselves and jointly decide
 * whether Block is shown. The static helpers read id lists separated by slashes, for arena bonuses
 * and for members already used in a guild war.
 */
using System.Numerics;
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Guilds;
using Assets.Modules.ServerValues;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using GameCore.ServerValuesGameCore;
using Vyr.Engine;
using Vyr.Ui.Pointing;
using Vyr.Units;

namespace BattleSpace;

/// <summary>A hero, monster or helper in the lists from which the party is placed. It decides nothing; it passes the pointer on.</summary>
public sealed class EditPartyObj : GameComponent
{
    [Wired] private SceneObject Content = null!;
    [Wired("Head")] private Image HeroIcon = null!;
    [Wired] private Image Rank = null!;
    [Wired] private Image Element = null!;
    [Wired] private Text Level = null!;
    [Wired] private SceneObject MonsterMark = null!;
    [Wired] private SceneObject HelpingMark = null!;
    [Wired] private SceneObject BonusMark = null!;
    [Wired] private SceneObject Launch = null!;
    [Wired] private SceneObject CannotLaunch = null!;
    [Wired] private SceneObject Select = null!;
    [Wired] private SceneObject LockObj = null!;
    [Wired] private SceneObject Block = null!;
    [Wired] private SceneObject HPArea = null!;
    [Wired] private Image HpVal = null!;
    [Wired] private Image AoyiVal = null!;
    [Wired(".")] private UGUIExtEvent UGUIExtEvent = null!;
    [Wired] private Atlas IconAtlas = null!;

    /// <summary>
    /// The running load of the head picture; null when nothing has been requested or the slot was
    /// emptied.
    /// </summary>
    private IWaitable? _iconLoad;

    public event Action<EditPartyObj, UGUIExtEvent, Vector2>? OnDraging;

    /// <summary>True when a drag begins, false when it ends.</summary>
    public event Action<EditPartyObj, UGUIExtEvent, bool, Vector2>? OnDrag;

    public event Action<EditPartyObj>? OnClickEditPartyObj;

    /// <summary>None in a slot that only fills the list.</summary>
    public BHero? Hero { get; private set; }

    /// <summary>
    /// An empty slot answers 0, so 0 must not be taken for a member's id.
    /// </summary>
    public uint HeroId => Hero?.uHeroID ?? 0;

    /// <summary>The stage lends the member.</summary>
    public bool m_IsHelping { get; private set; }

    /// <summary>
    /// No load counts as finished, so an empty slot does not hold up a caller that waits for the
    /// whole list.
    /// </summary>
    public bool IsLoadFinish => _iconLoad is not { IsDone: false };

    /// <summary>The stage forbids the member.</summary>
    public bool IsLock { get => LockObj.Active; set => Mark(LockObj, value); }

    /// <summary>It stands on the board.</summary>
    public bool IsLaunch { get => Launch.Active; set => Mark(Launch, value); }

    public bool IsSelect { get => Select.Active; set => Mark(Select, value); }

    /// <summary>It has fought in this guild war already.</summary>
    public bool IsCannotLaunch { get => CannotLaunch.Active; set => Mark(CannotLaunch, value); }

    /// <summary>
    /// Null gives an empty list, and empty parts are dropped: "12//7/" becomes "12" and "7".
    /// </summary>
    public static List<string> TransToIDs(string? ids) => [.. (ids ?? "").Split('/', StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>The kinds of monsters that earn a bonus in the arena at present.</summary>
    public static IEnumerable<uint> GetBonusMonsterIds() =>
        TransToIDs(Service<ServerValueManager>().GetServerValue(ServerValueData.Type.MonsterPvp)?.StrVal)
            .Select(part => uint.TryParse(part, out var id) ? id : 0)
            .Where(id => id != 0);

    /// <summary>A guild war takes each hero and monster once.</summary>
    public static bool HasFought(BattleType battleType, BHero hero) =>
        battleType == BattleType.GuildWar && Service<GuildManager>().GetSelfMember(Service<Character>().Id, out _) is { } member
        && TransToIDs(hero.dataType == BHero.DataType.Hero ? member.WarLaunchedHero : member.WarLaunchedMonster).Contains($"{hero.Id}");

    public void SetData(BattleType battleType, BHero? hero, bool isHelping = false)
    {
        // A null hero leaves the former member in place; use Empty to clear the slot.
        if (hero == null)
            return;
        // IsLock, IsLaunch and IsSelect are not reset below. A slot that is reused for another
        // member keeps them until the caller sets them anew.
        Object.Active = Content.Active = true;
        (Hero, m_IsHelping) = (hero, isHelping);
        // The bonus ids come from the current server value at each call, so a slot that is already
        // filled shows a change only after another SetData.
        BonusMark.Active = battleType is BattleType.MonsterPvp or BattleType.EditMonsterPvpDefParty
            && hero.xmlMonster is { } row && GetBonusMonsterIds().Contains(row.Id);
        // The helper mark follows the data type, not isHelping. A lent monster of type Monster
        // therefore shows neither this mark nor the monster mark.
        HelpingMark.Active = hero.dataType == BHero.DataType.Enemy;
        MonsterMark.Active = hero.dataType == BHero.DataType.Monster && !isHelping;
        // Hides the bars of a former member, which is why ShowCarried has to be called after
        // SetData.
        HPArea.Active = false;
        // The first matching arm wins: enemies have no rank picture, monsters use their rarity,
        // and heroes use the star of their record if it is above 0, otherwise the default of their
        // row. A member without a fitting row gets three nulls.
        var (icon, rank, element) = hero switch
        {
            { dataType: BHero.DataType.Enemy, xmlEnemy: { } enemy } => (enemy.IconPath(), null, enemy.ElementPicName()),
            { xmlMonster: { } monster } => (monster.IconPath(), HeroOtherExtensions.GetIconRankName((int)monster.Rare), monster.ElementPicName()),
            { xmlHero: { } own } => (own.IconPath(), hero.dbHero is { Star: > 0 } record ? own.RareBlockName(record.Star) : own.RareBlockName(), own.ElementPicName()),
            _ => default((string?, string?, string?)),
        };
        _iconLoad = HeroIcon.Load(icon);
        Rank.Show(IconAtlas[rank]);
        Element.Show(IconAtlas[element]);
        Level.Content = $"{hero.Level}";
        // Going through the property also recomputes Block, which then takes in the marks left
        // from before.
        IsCannotLaunch = HasFought(battleType, hero);
    }

    /// <summary>Shows what the member brings from earlier floors of a dungeon.</summary>
    public void ShowCarried(DungeonData record)
    {
        HPArea.Active = true;
        // HpLost is a percentage of the full bar: 30 lost gives a fill of 0.7.
        HpVal.FillAmount = 1 - record.HpLost / 100f;
        // The cast applies to the sum before the division, so the fraction survives: 20 of its own
        // plus 30 carried, out of 100, gives 0.5. A missing hero or a maximum of 0 gives an empty
        // bar and avoids dividing by zero.
        AoyiVal.FillAmount = Hero is { m_MaxAoyi: > 0 } hero ? (float)(hero.TotalAoyiPower + record.Aoyi) / hero.m_MaxAoyi : 0;
    }

    /// <param name="hideAll">False leaves the empty frame.</param>
    public void Empty(bool hideAll)
    {
        (Hero, m_IsHelping, _iconLoad) = (null, false, null);
        // The state marks are left as they are; only the member, its pictures and the visibility
        // change.
        HeroIcon.Sprite = Element.Sprite = Rank.Sprite = null;
        Object.Active = !hideAll;
        Content.Active = false;
    }

    public void OnClick() => OnClickEditPartyObj?.Invoke(this);

    protected override void OnCreated()
    {
        UGUIExtEvent.onDrag += (hub, begins, position) => OnDrag?.Invoke(this, hub, begins, position);
        UGUIExtEvent.onDraging += (hub, position) => OnDraging?.Invoke(this, hub, position);
        UGUIExtEvent.onClick += _ => OnClick();
    }

    /// <summary>
    /// Every setter of a state mark must come through here, or Block would no longer agree with the
    /// marks.
    /// </summary>
    private void Mark(SceneObject mark, bool isOn)
    {
        mark.Active = isOn;
        // Computed from all four marks after the change, not from isOn: clearing IsSelect on a
        // member that is still launched keeps Block on.
        Block.Active = IsLock || IsLaunch || IsSelect || IsCannotLaunch;
    }
}
