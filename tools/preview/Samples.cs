namespace Vyr.Tools.Preview;

internal static class Samples
{
    public static IEnumerable<Type> All => typeof(Samples).Assembly.GetTypes()
        .Where(type => type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(ISample)));

    /// <summary>The sample of the name, with or without "Sample" at its end, or nothing.</summary>
    public static ISample? Find(string name)
    {
        var type = All.FirstOrDefault(type =>
            type.Name.Equals(name, StringComparison.OrdinalIgnoreCase) || type.Name.Equals(name + "Sample", StringComparison.OrdinalIgnoreCase));
        return type == null ? null : (ISample)Activator.CreateInstance(type)!;
    }

    /// <summary>The samples whose names hold this one, or all.</summary>
    public static string Suggest(string name)
    {
        var names = All.Select(type => type.Name.Replace("Sample", "")).Order(StringComparer.Ordinal).ToArray();
        var near = names.Where(known => known.Contains(name, StringComparison.OrdinalIgnoreCase)).ToArray();
        return "There are " + string.Join(", ", near.Length > 0 ? near : names) + ".";
    }
}
