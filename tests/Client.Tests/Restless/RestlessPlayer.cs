using System.Collections;
using System.Text.RegularExpressions;
using GameCore;
using Norv.Services;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Net;
using Vyr.Runtime;
using Vyr.SignIn;
using Vyr.Ui;

namespace Client.Tests.Restless;

/// <summary>
/// Does whatever comes to mind, and waits for nothing. Most inputs go to things that take the pointer, and the least tried of
/// those first, so that the player gets far.
/// </summary>
internal sealed partial class RestlessPlayer
{
    private const int StepsKept = 30;
    private const uint TimeOutString = 122;

    private readonly Random _chance;
    private readonly Action _signIn;
    private readonly string _timeOut = GData.Instance.GetRequiredService<GameSettingContext>().GetString(TimeOutString);
    private readonly Dictionary<string, float> _tries = [];
    private readonly Queue<string> _trail = [];
    private readonly Queue<string> _steps = [];
    private int _looksInVain;

    /// <param name="signIn">Leads from the title back into the game.</param>
    public RestlessPlayer(int seed, Action signIn)
    {
        (_chance, _signIn) = (new Random(seed), signIn);
        Player.ReadsTalks = true;
        Routine.StartFree(Watch());
    }

    public int Inputs { get; private set; }

    /// <summary>Stays in the window that is open and repeats things, as what takes several steps needs it.</summary>
    public bool Dwells { get; init; }

    /// <summary>The kinds of windows that were open at some time.</summary>
    public SortedSet<string> Seen { get; } = [];

    public string LastSteps => string.Join('\n', _steps)
        + $"\n  in {Scenes.Current.Name}, with {string.Join(", ", Player.All<Window>().Select(window => window.GetType().Name).DefaultIfEmpty("no window"))}";

    private static Network Network => GData.Instance.GetRequiredService<Network>();

    private static bool IsAtTheTitle => Scenes.Current.Name.EndsWith("VyrTitle", StringComparison.OrdinalIgnoreCase);

    /// <summary>One input, and the moment until the next.</summary>
    public void Act()
    {
        // At the title, chance would make another player of this one. At a dead end, the steps that led there are still known.
        if (IsAtTheTitle || _looksInVain == 10)
            GoHome();
        if (_chance.Next(3) != 0)
            AwaitLoading();
        Inputs++;
        Fidget();
        if (Network.Client is SlowLine { Connected: true } line && _chance.Next(line.IsBusy ? 4 : 200) == 0)
        {
            Note("the line drops");
            line.Drop();
        }

        Player.Pass(OneOf(0, 0, 0.04f, 0.1f, 0.2f, 0.4f, 0.4f, 0.4f, 0.7f, 1.2f));
    }

    /// <summary>The panel waits for other threads, and so for the machine's time.</summary>
    private static void AwaitLoading() =>
        Player.WaitFor(() => !LoadingCanvas.Instance!.m_LoadingShowObj.Active || WindowHost.Find<AlertMessage>() != null, "the loading panel goes");

    /// <summary>Waits a little if nothing can be touched.</summary>
    private Target? Choose()
    {
        for (var looks = 0; looks < 3; looks++, Linger())
        {
            if (Find(Appeal) is { } target)
            {
                _looksInVain = 0;
                Remember(Target.NameOf(target.Object));
                return target;
            }
        }

        _looksInVain++;
        return null;
    }

    /// <summary>What loads beside the frames needs the machine's time too.</summary>
    private static void Linger()
    {
        Thread.Sleep(Asset.LoadsAtOnce ? 0 : 30);
        Player.Pass(0.3f);
    }

    private float Appeal(SceneObject thing)
    {
        // The player leaves a window when little in it is new any more.
        if (WayOut().IsMatch(thing.Name))
            return Dwells && thing.GetAbove<TopStatusBar>() != null ? 0.015f : 0.06f;
        var novelty = 1 / MathF.Pow(1 + _tries.GetValueOrDefault(Target.NameOf(thing)), 2);
        // The bar's buttons show above most windows, and would draw the player out of all of them.
        if (thing.GetAbove<TopStatusBar>() != null && (WindowHost.Find<MapWindow>() != null || thing.ToString().Contains("/StatusBar/")))
            return novelty / 40;
        if (Dwells && thing.Get<Button>() != null)
            return Math.Max(novelty, Deed().IsMatch(thing.Name) ? 0.2f : 0.04f);
        return thing.Get<Control>() != null || thing.Box == null ? novelty : novelty / 4;
    }

    [GeneratedRegex("Start|Confirm|OK|Ok|Launch")]
    private static partial Regex Deed();

    /// <summary>Draws among what the pointer gets at. Things of one name share their weight.</summary>
    private Target? Find(Func<SceneObject, float> weight) => Target.Candidates().GroupBy(Target.NameOf)
        .OrderBy(kind => -Math.Log(1 - _chance.NextDouble()) / weight(kind.First()))
        .SelectMany(kind => kind.OrderBy(_ => _chance.Next()))
        .Select(thing => Target.At(thing, _chance)).FirstOrDefault(target => target != null);

    /// <summary>What has led to something new is worth doing again, and so is what was done long ago.</summary>
    private void Remember(string name)
    {
        foreach (var earlier in _tries.ContainsKey(name) ? [] : _trail)
            _tries[earlier] *= 0.6f;
        foreach (var forgotten in Inputs % 250 == 0 ? _tries.Keys.ToArray() : [])
            _tries[forgotten] *= 0.8f;

        _tries[name] = _tries.GetValueOrDefault(name) + 1;
        Keep(_trail, name, 8);
    }

    private IEnumerator Watch()
    {
        for (var frame = 0; ; frame++)
        {
            if (GData.Instance.GetRequiredService<Reconnector>().IsReconnecting || IsAtTheTitle)
                // Frames that race would use up the game's time-outs before a busy machine has answered.
                Thread.Sleep(Network.Client is SlowLine { Connected: true } ? 0 : 15);
            else
                SlowLine.Lay(Network, () => OneOf(0, 0, 0.05f, 0.1f, 0.3f, 1));
            if (frame % 15 == 0)
                LookAround();
            yield return null;
        }
    }

    private void LookAround()
    {
        var windows = Player.All<Window>();
        Seen.UnionWith(windows.Select(window => window.GetType().Name));
        // The way through the title would hide it.
        if (windows.OfType<AlertMessage>().Any(alert => alert.Object.Find("Message")?.Get<Text>()?.Content == _timeOut))
            EngineLog.Error("The game has waited in vain for an answer.");
    }

    private T OneOf<T>(params T[] choices) => choices[_chance.Next(choices.Length)];

    private void Note(string step) => Keep(_steps, $"  {Inputs} at {Clock.UnscaledTime:F2} s: {step.Replace("(Clone)", "")}", StepsKept);

    private static void Keep(Queue<string> latest, string entry, int most)
    {
        latest.Enqueue(entry);
        if (latest.Count > most)
            latest.Dequeue();
    }
}
