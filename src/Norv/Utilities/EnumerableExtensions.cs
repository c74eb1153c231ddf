/*
 * Runs actions over sequences, collects results into a list and fills gaps in dictionaries.
 * ForEach picks its loop by the runtime type of the source, while ForEachTo runs at once because
 * of ToList.
 */
namespace Norv.Utilities;

/// <summary>Operations over sequences and lists that the platform lacks.</summary>
public static partial class EnumerableExtensions
{
    public static void ForEach<T>(this IEnumerable<T> source, Action<T> action)
    {
        switch (source)
        {
            // This case must precede IList, which a List also is; List.ForEach throws if the
            // action changes the list.
            case List<T> list:
                list.ForEach(action);
                break;
            case IList<T> list:
                // The action may change the list.
                for (var i = 0; i < list.Count; i++)
                    action(list[i]);
                break;
            default:
                foreach (var item in source)
                    action(item);
                break;
        }
    }

    public static List<TResult> ForEachTo<T, TResult>(this IEnumerable<T> source, Func<T, TResult> func) => source.Select(func).ToList();

    public static TValue GetOrCreate<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, TKey key)
        where TValue : new()
    {
        // The new value is stored, so later changes to it are seen under the key.
        if (!dictionary.TryGetValue(key, out var value))
            dictionary[key] = value = new TValue();
        return value;
    }
}
