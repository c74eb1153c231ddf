namespace Vyr.Engine;

/// <summary>
/// Some systems ask the input method about every key, but hear its words only after the keys. So a space or a sign comes
/// in before the word that it ends. Here it waits for that word, and the keys after it wait with it.
/// </summary>
internal static class TypingOrder
{
    private const double LongestWait = 0.2;

    private static readonly Queue<KeyEntry> Waiting = [];
    private static double _waitingSince;

    /// <param name="entries">What came in since the last frame.</param>
    /// <param name="open">The word that was being put together then.</param>
    public static IReadOnlyList<KeyEntry> Arrange(IReadOnlyList<KeyEntry> entries, string open)
    {
        if (entries.Count == 0 && Waiting.Count == 0)
            return entries;
        var arranged = new List<KeyEntry>();
        var (clearsPerKey, clears) = (ClearsPerKey(entries), 0);
        var (isWord, end) = (false, -1);
        for (var i = 0; i < entries.Count; i++)
        {
            var entry = entries[i];
            // A word that is handed over right after a key which writes nothing looks like that key's own text.
            var isOwn = entry.IsOfKey && entry.Typed != open;
            if (Waiting.Count > 0 ? isOwn || entry.Key != null : isOwn && (open.Length > 0 || IsWordEndedAfter(entries, i)))
            {
                Waiting.Enqueue(entry);
                (_waitingSince, end) = (Clock.RealTime, -1);
                continue;
            }

            arranged.Add(entry);
            clears = entry.Composed == "" ? clears + 1 : 0;
            if (clears == 0)
                isWord = entry.Typed != null && !isOwn;
            else if (clears % clearsPerKey == 0)
                TakeNext(arranged);
            if (isWord && clears > 0)
                end = arranged.Count;
            open = entry.Composed ?? open;
        }

        // No word comes if the method has stopped.
        if (end < 0 && Clock.RealTime - _waitingSince > LongestWait)
            end = arranged.Count;
        if (end >= 0)
        {
            arranged.InsertRange(end, Waiting);
            Waiting.Clear();
        }

        return arranged;
    }

    /// <summary>The text that still waits, for who can't wait any longer.</summary>
    public static string TakeRest()
    {
        var rest = string.Concat(Waiting.Select(entry => entry.Typed));
        Waiting.Clear();
        return rest;
    }

    /// <summary>
    /// Of several keys in one frame, each has its place where the method answers it: for a key that it doesn't take, it
    /// clears what is open. Some do that twice, and in front of a word as well.
    /// </summary>
    private static int ClearsPerKey(IReadOnlyList<KeyEntry> entries)
    {
        for (var i = 1; i < entries.Count; i++)
        {
            if (entries[i] is { Typed: not null, IsOfKey: false })
                return entries[i - 1].Composed == "" ? 2 : 1;
        }

        // The word is still to come.
        return int.MaxValue;
    }

    /// <summary>Takes a text, and what was pressed after it.</summary>
    private static void TakeNext(List<KeyEntry> arranged)
    {
        if (!Waiting.TryDequeue(out var next))
            return;
        arranged.Add(next);
        while (Waiting.TryPeek(out next) && next.Typed == null)
            arranged.Add(Waiting.Dequeue());
    }

    /// <summary>
    /// Whether a whole Korean word was written within this frame, and ended by what its keys don't write. The Chinese method
    /// takes the key that ends a word, so a text that came in before the word was most likely typed before it.
    /// </summary>
    private static bool IsWordEndedAfter(IReadOnlyList<KeyEntry> entries, int index)
    {
        for (var i = index + 2; i < entries.Count; i++)
        {
            if (entries[i].Composed == "" && entries[i - 1] is { Typed: { } word, IsOfKey: false } && word.Any(IsKorean))
                return true;
        }

        return false;
    }

    private static bool IsKorean(char letter) => letter is >= '가' and <= '힣' or >= 'ㄱ' and <= 'ㆎ';
}
