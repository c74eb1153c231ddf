using Assets.Modules.Battle;
using Assets.Modules.Monsters;
using GameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;

namespace MonsterSpace;

// What the list is there for: to look through, to release several, or to choose one.
public sealed partial class SelectMonsterWnd
{
    private const uint OkString = 13;
    private const uint OwnedString = 1573;
    private const uint ReleaseString = 2305;
    private const uint CancelString = 2324;
    private const uint ReleaseTitleString = 2328;
    private const uint ChosenString = 2331;

    [Wired] private Button ReleaseButton = null!;
    [Wired] private Button SelCancelBtn = null!;
    [Wired] private Button ConfirmBtn = null!;
    [Wired] private SceneObject CountLabel = null!;
    [Wired] private Text CountLabelText = null!;
    [Wired] private Text CountText = null!;
    [Wired] private SceneObject SelectModeViewBG = null!;

    private Mode m_Mode;

    /// <summary>A click in the normal mode.</summary>
    public Action<BHero>? OnClickMonsterObj { get; set; }

    /// <summary>The way back; a list without one slides out and closes.</summary>
    public Action? OnClickReturn { get; set; }

    public enum Mode
    {
        /// <summary>A click hands the monster to the owner.</summary>
        Normal = 0,

        /// <summary>Clicks number those that are to be released.</summary>
        Selection = 1,

        /// <summary>A click marks one, and a button takes it.</summary>
        Material = 2,

        /// <summary>As normal, but the cells say how each helps on an exploration.</summary>
        Explore = 3,
    }

    /// <summary>The selection, in the order in which it was made.</summary>
    public List<BHero> OnSelectLists { get; } = [];

    /// <summary>Only with a selection.</summary>
    public Action? OnClickConfirmBtn { get; set; }

    private static int SelLimit => Settings.TryGetSysVal(SysValSetting.ID.ReleaseMonsterSelectionMax, out int limit) ? limit : 0;

    private static int MaxMonsterCount => Settings.TryGetSysVal(SysValSetting.ID.MaxMonsterCount, out int limit) ? limit : 0;

    public void SetNormalMode() => SetMode(Mode.Normal);

    public void SetSelectionMode() => SetMode(Mode.Selection);

    /// <summary>Makes it a window that goes with the choice.</summary>
    public void SetExploreMode(Action<MonsterData> picked)
    {
        OnClickMonsterObj = monster => Leave(() =>
        {
            picked(monster.dbMonster!);
            Object.Destroy();
        });
        SetMode(Mode.Explore);
    }

    /// <summary>Slides in to let the player choose one that may be used up: none that is locked or exploring.</summary>
    /// <param name="chosen">Is marked at first.</param>
    /// <param name="excludeId">One that is taken already.</param>
    /// <param name="done">Runs when the list has gone again; with nothing if the player went back.</param>
    public void ChooseMaterial(BHero? chosen, Guid excludeId, Action<BHero?> done)
    {
        OnClickReturn = () => Hide(() => done(null));
        OnClickConfirmBtn = () =>
        {
            var choice = OnSelectLists[0];
            Hide(() => done(choice));
        };
        Offer(monster => monster.Id != excludeId && monster.IsFree());
        Object.Active = true;
        SetMode(Mode.Material, chosen);
    }

    public void ClickOnMonsterObj(BHero monster)
    {
        switch (m_Mode)
        {
            case Mode.Selection when monster.MayLeave():
                if (OnSelectLists.RemoveAll(chosen => chosen.Id == monster.Id) == 0 && OnSelectLists.Count < SelLimit)
                    OnSelectLists.Add(monster);
                UpdateSlt();
                break;
            case Mode.Material:
                OnSelectLists.Clear();
                OnSelectLists.Add(monster);
                UpdateSlt();
                break;
            case Mode.Normal or Mode.Explore:
                OnClickMonsterObj?.Invoke(monster);
                break;
        }
    }

    /// <summary>Shows the selection: its marks, its count and whether it can be confirmed.</summary>
    public void UpdateSlt()
    {
        Scroller.Refresh();
        CountText.Content = m_Mode == Mode.Selection ? $"{OnSelectLists.Count}/{SelLimit}" : $"{Service<MonsterManager>().GetAll().Count()}/{MaxMonsterCount}";
        ConfirmBtn.IsInteractable = OnSelectLists.Count > 0;
    }

    private void StartModes()
    {
        ReleaseButton.Clicked = SetSelectionMode;
        ConfirmBtn.Clicked = () => OnClickConfirmBtn?.Invoke();
        SelCancelBtn.Caption = Settings.GetString(CancelString);
        SelCancelBtn.Clicked = () =>
        {
            OnSelectLists.Clear();
            UpdateSlt();
        };
        ShowMode();
    }

    private void SetMode(Mode mode, BHero? chosen = null)
    {
        m_Mode = mode;
        OnSelectLists.Clear();
        if (chosen != null)
            OnSelectLists.Add(chosen);
        ShowMode();
        Fill(fromTop: mode == Mode.Material);
        if (IsRunning)
            TakeBar();
    }

    private void ShowMode()
    {
        var isReleasing = m_Mode == Mode.Selection;
        ReleaseButton.Object.Active = m_Mode == Mode.Normal;
        SelCancelBtn.Object.Active = SelectModeViewBG.Active = isReleasing;
        ConfirmBtn.Object.Active = isReleasing || m_Mode == Mode.Material;
        ConfirmBtn.Caption = Settings.GetString(isReleasing ? ReleaseString : OkString);
        CountLabel.Active = m_Mode != Mode.Material;
        CountLabelText.Content = Settings.GetString(isReleasing ? ChosenString : OwnedString);
    }

    /// <summary>Nobody stays selected who can't be seen to be, or who was locked since.</summary>
    private void KeepSelectable()
    {
        var kept = OnSelectLists.Select(chosen => m_AllMonsters.Find(monster => monster.Id == chosen.Id)).OfType<BHero>().Where(OwnedMonsters.IsFree).ToList();
        OnSelectLists.Clear();
        OnSelectLists.AddRange(kept);
    }
}
