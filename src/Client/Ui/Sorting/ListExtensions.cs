namespace Vyr.Ui;

public static class ListExtensions
{
    /// <summary>What to go on with when the chosen entry may have gone: itself, or else what stood behind it, or before it.</summary>
    /// <param name="before">The list in which it was chosen.</param>
    public static T? FindNearest<T>(this IReadOnlyCollection<T> now, T? chosen, IReadOnlyCollection<T> before, Func<T?, object?> idOf)
        where T : class
    {
        var place = Math.Max(before.Select(idOf).ToList().IndexOf(idOf(chosen)), 0);
        return before.Skip(place).Concat(before.Take(place).Reverse())
            .Select(old => now.FirstOrDefault(entry => Equals(idOf(entry), idOf(old))))
            .FirstOrDefault(entry => entry != null) ?? now.FirstOrDefault();
    }
}
