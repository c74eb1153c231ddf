/*
 * Serves two situations, told apart by the monster's state: in OnFusion the player picks the
 * skills to keep, otherwise the page just shows them. SetData takes the monster and empties the
 * choice, ShowChoice redraws cells, card and counter from m_OnSelect, and Choose changes that list
 * and redraws. Confirm hands the monster to OnClickReturn if there is nothing to choose; otherwise
 * it checks the choice, asks where skills would be lost needlessly, and lets Send pass it on.
 */
using Assets.Modules.Battle;
using Assets.Modules.Monsters;
using GameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace MonsterSpace;

/// <summary>The monster that a fusion gave, with its skills. If it can't keep them all, the player chooses here.</summary>
[Window("GUI/Fusion/SelectInheritSkillPage")]
public sealed class SelectInheritSkillPage : SlidingWindow
{
    private const uint OkString = 13;
    private const uint ChooseString = 2343;
    private const uint TitleString = 2377;
    private const uint KeptString = 2388;
    private const uint KeepNoneString = 2396;
    private const uint KeepFewString = 2399;
    private const uint LossString = 2404;

    [Wired(".")] private TweenAlpha Fade = null!;
    [Wired] private TweenPosition LeftTweenP = null!;
    [Wired] private TweenPosition RightTweenP = null!;
    [Wired] private FusionMonsterCard Card = null!;
    [Wired] private Text Tittle = null!;
    [Wired] private ScrollView AllSkillView = null!;
    [Wired] private CellGroup Skills = null!;
    [Wired] private SceneObject NoSkills = null!;
    [Wired] private SceneObject SkillSelectNumArea = null!;
    [Wired] private Text SkillSelectNum = null!;
    [Wired] private Button SelCancelBtn = null!;
    [Wired] private Button ConfirmBtn = null!;

    /// <summary>
    /// Kept in the order of picking, which gives the numbers on the cells. Taking one out moves up
    /// those behind it.
    /// </summary>
    private readonly List<SkillSetting> m_OnSelect = [];
    private List<SkillSetting> m_CanSelectSkills = [];
    private MonsterData? m_MonsterData;
    private BHero _monster = null!;

    /// <summary>The player is done with a monster for which there is nothing to choose, or no longer.</summary>
    public Action<MonsterData>? OnClickReturn { get; set; }

    protected override string BarTitle => Settings.GetString(TitleString);

    protected override UITweener[] Slides => [Fade, LeftTweenP, RightTweenP];

    protected override bool HasWayBack => false;

    private bool IsChoosing => m_MonsterData?.State == (byte)MonsterData.MonsterState.OnFusion;

    public void SetData(MonsterData monsterData)
    {
        // This has to come first, because IsChoosing reads it for the texts and buttons below.
        m_MonsterData = monsterData;
        m_OnSelect.Clear();
        m_CanSelectSkills = [.. monsterData.GetSkillSettings(Settings)];
        Tittle.Content = Settings.GetString(IsChoosing ? ChooseString : KeptString);
        ConfirmBtn.Caption = Settings.GetString(IsChoosing ? SharedStrings.KeepThese : OkString);
        SelCancelBtn.Object.Active = SkillSelectNumArea.Active = IsChoosing;
        NoSkills.Active = m_CanSelectSkills.Count == 0;
        Card.SetData(_monster = OwnedMonsters.Build(monsterData));
        if (monsterData.GetSetting(Settings) == null)
        {
            EngineLog.Info("monster setting  is null");
            m_CanSelectSkills = [];
        }

        ShowChoice();
        Arranging.Now();
        AllSkillView.VerticalPosition = 1;
    }

    protected override void OnCreated()
    {
        ConfirmBtn.Clicked = Confirm;
        SelCancelBtn.Clicked = () =>
        {
            m_OnSelect.Clear();
            ShowChoice();
        };
    }

    private void ShowChoice()
    {
        // IndexOf gives -1 for a skill that isn't chosen, so adding 1 makes it 0, and the first
        // chosen one gets 1. Without a handler the cell hides its button and its unique mark.
        Skills.Show<InheritSkillObj, SkillSetting>(m_CanSelectSkills, (cell, skill) =>
            cell.SetData(skill, _monster, m_OnSelect.IndexOf(skill) + 1, IsChoosing ? () => Choose(skill) : null));
        // In the Normal state the card shows what the monster has; in other states it shows the
        // picked skills, so it starts without any.
        Card.ShowSkills(m_MonsterData?.State == (byte)MonsterData.MonsterState.Normal ? m_CanSelectSkills : m_OnSelect);
        SkillSelectNum.Content = $"{m_OnSelect.Count}/{MonsterDefine.MaxSkillCount}";
        SkillSelectNum.Color = StyleSheet.Current.ColorOf(m_OnSelect.Count == MonsterDefine.MaxSkillCount ? "gold" : "paper");
    }

    private void Choose(SkillSetting skill)
    {
        // Remove returns true for a picked skill and ends the test there, so a second click just
        // takes it out. At the limit, a click on another skill changes nothing.
        if (!m_OnSelect.Remove(skill) && m_OnSelect.Count < MonsterDefine.MaxSkillCount)
            m_OnSelect.Add(skill);
        ShowChoice();
    }

    private void Confirm()
    {
        if (IsLeaving || m_MonsterData is not { } monster)
            return;
        // The order of the branches counts. An empty choice gets its own question, and CountRoom
        // is reached with at most one unique skill chosen, as its sum assumes. A choice goes out
        // without a question only if no further skill could be kept.
        if (!IsChoosing)
            OnClickReturn?.Invoke(monster);
        else if (m_OnSelect.Count == 0)
            Confirm(monster, Settings.GetString(KeepNoneString));
        else if (m_OnSelect.Count(skill => skill.IsUnique) > 1)
            SimpleTipObj.Create("A monster keeps only one special skill.");
        else if (CountRoom() is > 0 and var room)
            Confirm(monster, Settings.Strings.Format(KeepFewString, room));
        else
            Send(monster);
    }

    /// <summary>
    /// The player may answer late: if OrNone then yields null, nothing is sent.
    /// </summary>
    private void Confirm(MonsterData monster, string question) =>
        AlertYesNo.Create(null, question, okFunc: () => this.OrNone()?.Send(monster), redText: Settings.GetString(LossString));

    /// <summary>How many more of its skills it could keep, of which only one may be special.</summary>
    private int CountRoom()
    {
        // Of 6 skills with 3 special ones, 6 - 2 = 4 can be kept; if the limit allows 4 and 2 are
        // chosen, there is room for 2. Without special ones, specials - 1 would be -1 and add a
        // skill that doesn't exist, hence the Max.
        var specials = m_CanSelectSkills.Count(skill => skill.IsUnique);
        return Math.Min(m_CanSelectSkills.Count - Math.Max(specials - 1, 0), (int)MonsterDefine.MaxSkillCount) - m_OnSelect.Count;
    }

    private void Send(MonsterData monster) => Ask<M2C_MonsterFusionSelectSkill>(
        () => Service<MonsterManager>().SendMonsterFusionSelectSkill(monster.Id, m_OnSelect.Select(skill => new MonsterSkillData(monster.Id, skill.Id))),
        reply =>
        {
            // An earlier choice has counted, but its answer was lost. No other way leads out of this page.
            if (reply.result is M2C_MonsterFusionSelectSkill.Result.StateError or M2C_MonsterFusionSelectSkill.Result.NoMonster)
                OnClickReturn?.Invoke(monster);
        });
}
