using Vyr.Engine;

namespace PvpSpace;

/// <summary>Base of the pages whose list begins empty at each visit, and asks for more when it is pulled past an end.</summary>
public abstract class GrowingPage<TEntry> : PvpTabPage
{
    private const float AskInterval = 3;

    /// <summary>A list that merely rests at an end is not pulled.</summary>
    private const float LeastPull = 0.001f;

    private readonly List<TEntry> _entries = [];

    [Wired] private ListView View = null!;
    [Wired] private SceneObject? EmptyTip;

    private double _nextAsk;

    protected IReadOnlyList<TEntry> Entries => _entries;

    /// <summary>Asks for what follows <see cref="Entries"/>.</summary>
    protected abstract void AskForMore();

    protected abstract void Fill(SceneObject row, TEntry entry);

    protected void Append(IEnumerable<TEntry> entries)
    {
        _entries.AddRange(entries);
        var offset = View.View.Offset;
        Show();
        View.View.Offset = offset with { Y = Math.Clamp(offset.Y, 0, View.Hidden) };
        EmptyTip?.Active = _entries.Count == 0;
    }

    protected override void OnStart() => View.View.Scrolled += NotePull;

    protected override void OnEnabled()
    {
        _entries.Clear();
        EmptyTip?.Active = false;
        Show();
        AskForMore();
    }

    private void Show() => View.Show(_entries.Count, (row, index) => Fill(row, _entries[index]));

    private void NotePull()
    {
        if (View.View.VerticalPosition is >= -LeastPull and <= 1 + LeastPull || Clock.Time <= _nextAsk)
            return;
        _nextAsk = Clock.Time + AskInterval;
        AskForMore();
    }
}
