/*
 * Lets the player give up one owned monster to raise the star of another. UpdatePage lists the
 * candidates, Pick keeps the choice in m_OnSelectMaterial and enables the button to match, and
 * Confirm asks before the request is sent. Each update drops the choice, so it can't outlast the
 * list it was made from.
 */
using Assets.Modules.Battle;
using Assets.Modules.Monsters;
using GameCore;
using GameCore.MonstersGameCore;
using HeroSpace;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>The page on which a monster gains a star by taking in another of its kind.</summary>
public sealed class MonsterExceedPage : GrowthPage
{
    private const uint QuestionString = 2400;
    private const uint GoneString = 2401;
    private const uint NotYetString = 2336;

    [Wired] private Image Exceed = null!;
    [Wired] private Image NextExceed = null!;
    [Wired] private SceneObject NextArea = null!;
    [Wired] private SceneObject MaterialArea = null!;
    [Wired] private ListView ScrollView = null!;
    [Wired] private SceneObject NoMaterialTip = null!;
    [Wired] private SceneObject ExceedMaxTip = null!;
    [Wired] private Button ConfirmBtn = null!;

    private readonly MonsterManager m_MonsterManager = Service<MonsterManager>();
    private BHero? m_OnSelectMaterial;

    /// <summary>Gets the cell of a monster that the player wants to know more about.</summary>
    public Action<MonsterExceedMaterialObj>? OnLongPressMonsterObj { get; set; }

    protected override void OnCreated() => ConfirmBtn.Clicked = () =>
    {
        if (Hero is { } monster && m_OnSelectMaterial is { } material)
            Confirm(monster, material);
    };

    protected override void UpdatePage(BHero monster)
    {
        m_OnSelectMaterial = null;
        ConfirmBtn.IsInteractable = false;
        var hasNext = monster.nStar < MonsterDefine.MaxExceedTime;
        Exceed.Load(ItemExtensions.FrameFolder + monster.ExceedName());
        NextArea.Active = MaterialArea.Active = hasNext;
        ExceedMaxTip.Active = !hasNext;
        // At the highest star there is nothing to pick, so the list is left as it was, hidden with
        // MaterialArea.
        if (!hasNext)
            return;
        // The picture is named after the star to come: a monster with 2 stars loads HeroExceed_3.
        NextExceed.Load($"{ItemExtensions.FrameFolder}HeroExceed_{monster.nStar + 1}");
        // Candidates share the monster's uSDID, without the monster itself. Locked and absent ones
        // are listed too, and their cells turn presses away.
        BHero[] materials = [.. OwnedMonsters.GetAll().Where(other => other.uSDID == monster.uSDID && other.Id != monster.Id)];
        NoMaterialTip.Active = materials.Length == 0;
        ScrollView.Show<MonsterExceedMaterialObj>(materials.Length, (cell, i) =>
        {
            cell.SetData(materials[i], materials[i].IsExploring());
            cell.IsSelect = materials[i] == m_OnSelectMaterial;
            cell.OnClickMonsterObj = Pick;
            // The handler is looked up when the press comes, so the owner may set it after the
            // list is filled.
            cell.OnLongPressMonsterObj = held => OnLongPressMonsterObj?.Invoke(held);
        });
    }

    /// <summary>A star only counts what the levels have brought, so a newborn shows nothing of it.</summary>
    private static bool ChangesNow(BHero monster)
    {
        // Builds a trial monster from the same data with one more star and compares the two sheets
        // value by value. If they are equal, Confirm adds the notice that nothing changes yet.
        var after = new BHero(Settings, new MonsterData(monster.dbMonster!) { Star = monster.nStar + 1 }, false);
        return !UnitAbles.OfSheet(monster).SequenceEqual(UnitAbles.OfSheet(after));
    }

    /// <summary>
    /// The pair is fixed when the question opens, so a later change of selection doesn't alter what
    /// is sent. If OrNone gives null by the time of the answer, nothing is sent. TrimEnd removes
    /// the space left over when MonsterLoss has nothing to describe.
    /// </summary>
    private void Confirm(BHero monster, BHero material) => AlertYesNo.Create(
        null, Settings.Strings.Format(QuestionString, MonsterNames.Of([material])) + (ChangesNow(monster) ? "" : $"\n{Settings.GetString(NotYetString)}"),
        okFunc: () => this.OrNone()?.Ask<M2C_ExceedMonster>(() => m_MonsterManager.SendMonsterExceed(monster.Id, material.Id)),
        redText: $"{Settings.GetString(GoneString)} {MonsterLoss.Describe([material])}".TrimEnd());

    private void Pick(MonsterExceedMaterialObj cell)
    {
        // A second press on the chosen monster takes the choice back, which also disables the
        // button.
        m_OnSelectMaterial = cell.Monster == m_OnSelectMaterial ? null : cell.Monster;
        ConfirmBtn.IsInteractable = m_OnSelectMaterial != null;
        ScrollView.Refresh();
    }
}
