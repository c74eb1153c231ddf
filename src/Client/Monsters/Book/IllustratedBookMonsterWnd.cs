/*
 * Lists the kinds of monster by a filter, a sort order and a direction, all kept in _choices.
 * OnStart fills the counter and wires the three controls; each changes _choices through Choose,
 * which then rebuilds the list with UpdatePage. A kind is known when the monster log has an entry
 * for its id, and that decides the count, the filter and the look of each cell.
 */
using Assets.Modules.Monsters;
using Assets.Modules.Setting;
using GameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;
using static MonsterSpace.IllustratedBookMonsterOrderSet;

namespace MonsterSpace;

/// <summary>The book of every kind of monster. Those that the player has never had keep their secret.</summary>
[Window("GUI/Monster/IllustratedBookMonsterWnd")]
public sealed class IllustratedBookMonsterWnd : MapWindow
{
    private const uint TitleString = 2315;

    [Wired] private ListView Scroller = null!;
    [Wired] private Text IllustratedBookMonsterCount = null!;
    [Wired] private Slider Progress = null!;
    [Wired] private Button BtnSortMenu = null!;
    [Wired] private Toggle BtnSortLift = null!;
    [Wired] private Button BtnConversely = null!;
    [Wired] private SceneObject BtnImage_Conversely = null!;

    private readonly MonsterLogManager _logs = Service<MonsterLogManager>();

    /// <summary>Holds the three choices, each as it is applied.</summary>
    private readonly SimpleSettingInfo _choices = Service<PlayerSetting>().SimpleSetting ?? new();

    /// <summary>Runs when the player has left the book.</summary>
    public Action? BackAction { get; set; }

    protected override string BarTitle => Settings.GetString(TitleString);

    private SortSelectStatus NowSort => (SortSelectStatus)_choices.IllustratedBookMonsterNowSort;

    public override void Close()
    {
        base.Close();
        BackAction?.Invoke();
    }

    protected override void OnStart()
    {
        // Counted over all kinds, whatever the filter: 30 known of 120 gives "30/120" and a bar at
        // 0.25.
        var (met, all) = (Settings.Monsters.Count(IsKnown), Settings.Monsters.Count());
        IllustratedBookMonsterCount.Content = $"{met}/{all}";
        // Without the cast, integer division would keep the bar at 0 until every kind is known;
        // the zero test avoids 0/0, which is NaN.
        Progress.Value = all == 0 ? 0 : (float)met / all;
        // Set silently and before Changed is assigned, so showing the stored value does not count
        // as a choice.
        BtnSortLift.SetSilently(_choices.IllustratedBookMonsterIsSortUnlock);
        BtnSortLift.Changed = isOn => Choose(() => _choices.IllustratedBookMonsterIsSortUnlock = isOn);
        BtnConversely.Clicked = () => Choose(() => _choices.IllustratedBookMonsterIsConversely ^= true);
        BtnSortMenu.Clicked = () => Create(NowSort, sort => Choose(() => _choices.IllustratedBookMonsterNowSort = (int)sort));
        UpdatePage();
    }

    private bool IsKnown(MonsterSetting kind) => _logs.TryGet(kind.Id, out _);

    /// <summary>
    /// The change has to come first, because UpdatePage reads everything from _choices.
    /// </summary>
    private void Choose(Action change)
    {
        change();
        UpdatePage();
    }

    private void UpdatePage()
    {
        // With the filter on, only known kinds pass. The chosen key sorts upward and ties go by
        // SortNum, highest first: by Rank, kinds with (Rare, SortNum) of (2, 3), (1, 5) and (1, 9)
        // come out as (1, 9), (1, 5), (2, 3).
        var kinds = Settings.Monsters.Where(kind => !_choices.IllustratedBookMonsterIsSortUnlock || IsKnown(kind))
            .OrderBy(kind => NowSort switch
            {
                SortSelectStatus.Rank => (int)kind.Rare,
                SortSelectStatus.Attributes => (int)kind.Element,
                _ => (int)kind.Race,
            })
            .ThenByDescending(kind => kind.SortNum).ToList();
        // Reversing the finished list turns the ties round as well: the same three become (2, 3),
        // (1, 5), (1, 9).
        if (_choices.IllustratedBookMonsterIsConversely)
            kinds.Reverse();
        BtnSortMenu.Caption = GetCaption(NowSort);
        // A Y scale of -1 flips the image upside down, which here marks the normal direction.
        BtnImage_Conversely.LocalScale = new(1, _choices.IllustratedBookMonsterIsConversely ? 1 : -1, 1);
        Scroller.Show<IllustratedBookMonsterObj>(kinds.Count, (cell, i) => cell.SetData(kinds[i], IsKnown(kinds[i])));
        Scroller.Reload();
    }
}
