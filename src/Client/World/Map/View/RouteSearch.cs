namespace MapSpace;

/// <summary>Finds the shortest way through a net of links.</summary>
public static class RouteSearch
{
    /// <summary>From one of the starts to the target; empty if there is no way. Of equal ways the one over later links wins.</summary>
    /// <param name="onwards">Where a place leads, in order. Links that lead nowhere are passed over.</param>
    public static List<T> Shortest<T>(IEnumerable<T?> starts, T target, Func<T, IEnumerable<T?>> onwards, Func<T, T, float> distance)
        where T : class
    {
        var settled = new HashSet<T>();
        var open = new PriorityQueue<Way<T>, Way<T>>();
        Branch(null, starts);
        while (open.TryDequeue(out var way, out _))
        {
            if (way.End == target)
                return way.ToList();
            if (settled.Add(way.End))
                Branch(way, onwards(way.End));
        }

        return [];

        void Branch(Way<T>? from, IEnumerable<T?> ends)
        {
            foreach (var (link, end) in ends.OfType<T>().Index().Where(next => !settled.Contains(next.Item)))
            {
                var way = new Way<T>(from, end, from == null ? 0 : from.Length + distance(from.End, end), [.. from?.Links ?? [], link]);
                open.Enqueue(way, way);
            }
        }
    }

    /// <param name="Links">Which link was taken at each place.</param>
    private sealed record Way<T>(Way<T>? Before, T End, float Length, int[] Links) : IComparable<Way<T>>
    {
        public int CompareTo(Way<T>? other) => Length != other!.Length ? Length.CompareTo(other.Length) : other.Links.AsSpan().SequenceCompareTo(Links);

        public List<T> ToList()
        {
            var places = Before?.ToList() ?? [];
            places.Add(End);
            return places;
        }
    }
}
