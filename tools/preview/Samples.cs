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
}
