/*
 * Asks the player to confirm a release and shows what it would bring. Create opens the window,
 * fills it through SetData and only then wires the confirm button to the caller's callback; the
 * cancel button, wired in OnCreated, just closes. SetData writes the question and the loss text,
 * then merges money and skill fragments into one reward list, cut into rows for the scroll view.
 */
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using GameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillFragsGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>Shows what a release will bring, and asks whether to go on. It sends nothing itself.</summary>
[Window("GUI/Monster/DropWnd")]
public sealed class DropWnd : Popup
{
    private const uint OneString = 2329;
    private const uint SeveralString = 2330;
    private const uint OthersString = 2332;

    /// <summary>So many names fit into the question.</summary>
    private const int MostNames = 3;

    private const int RowLength = 5;
    private const int LeastCells = 20;

    [Wired] private Text Question = null!;
    [Wired] private Text Loss = null!;
    [Wired] private ListView DropScrollView = null!;
    [Wired] private Button ConfirmBtn = null!;
    [Wired] private Button CancelBtn = null!;

    public static void Create(IReadOnlyList<BHero> monsters, Action confirmed)
    {
        // An empty selection opens nothing, so Describe can count on at least one monster.
        if (monsters.Count == 0)
        {
            EngineLog.Error("monsters length error");
            return;
        }

        if (WindowHost.Open<DropWnd>() is not { } window)
            return;
        window.SetData(monsters);
        // The window closes before the callback runs, so the callback can't rely on it being open.
        window.ConfirmBtn.Clicked = () =>
        {
            window.Close();
            confirmed();
        };
    }

    /// <summary>
    /// A monster without xmlMonster adds 0.
    /// </summary>
    public static int GetReleaseRewardMoney(IEnumerable<BHero> monsters) =>
        monsters.Sum(monster => monster.xmlMonster is { } kind ? Settings.GetReleaseMonsterGetMoney(kind.Rare) : 0);

    protected override void OnCreated() => CancelBtn.Clicked = Close;

    private static string Describe(IReadOnlyList<BHero> monsters)
    {
        var names = MonsterNames.Of(monsters);
        if (names is [var one])
            return Settings.Strings.Format(OneString, one);
        // With two or three names all are told, the last one apart: A, B, C gives "A, B" and "C".
        // With five, told is 2, so the text gets "A, B" and a phrase counting the other 3.
        var told = names.Length > MostNames ? MostNames - 1 : names.Length - 1;
        return Settings.Strings.Format(
            SeveralString, string.Join(", ", names.Take(told)), names.Length > MostNames ? Settings.Strings.Format(OthersString, names.Length - told) : names[^1]);
    }

    private void SetData(IReadOnlyList<BHero> monsters)
    {
        Question.Content = Describe(monsters);
        Loss.Content = MonsterLoss.Describe(monsters);
        // Added to no stacks at all, the new stacks hold just the gains, and those of the player stay untouched.
        var gains = monsters.SelectMany(monster => monster.dbMonster?.SkillDatas ?? []).MonsterSkillConvertToFrag(Service<Character>().Id, Settings, []);
        // This only logs; MonsterRewards.List leaves such a gain out and the window still opens.
        if (gains.Any(gain => gain.skillFragData!.GetItemSetting(Settings) == null))
            EngineLog.Error("item setting is error");
        var rewards = MonsterRewards.List(GetReleaseRewardMoney(monsters), gains.Select(gain => gain.skillFragData!), null, Settings);
        // Rounds up to whole rows, at least four: 3 rewards give (20 + 4) / 5 = 4, and 21 give 25
        // / 5 = 5. Rows past the last reward get an empty array.
        var rows = (Math.Max(rewards.Length, LeastCells) + RowLength - 1) / RowLength;
        DropScrollView.Show<ItemObjRow>(rows, (row, index) => row.SetData([.. rewards.Skip(index * RowLength).Take(RowLength)], null, Dotip: true));
    }
}
