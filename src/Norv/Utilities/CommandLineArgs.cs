using System.Collections;

namespace Norv.Utilities;

/// <summary>Reads switches such as "--port=8080". The two characters before a switch's name are not looked at.</summary>
public class CommandLineArgs : IEnumerable<string>
{
    private const int PrefixLength = 2;

    private readonly string[] Args;

    public CommandLineArgs(string[] args)
    {
        ArgumentNullException.ThrowIfNull(args);
        Args = args;
    }

    /// <summary>Splits at every blank; there is no quoting.</summary>
    public CommandLineArgs(string commandLine)
    {
        ArgumentNullException.ThrowIfNull(commandLine);
        Args = commandLine.Split(' ');
    }

    /// <summary>The arguments that this process was started with.</summary>
    public static CommandLineArgs Environment { get; } = new(System.Environment.GetCommandLineArgs());

    public string? Command => Args.FirstOrDefault();

    public int Length => Args.Length;

    public IEnumerable<string> GetAll(string name) => Args.Where(arg => IsSwitch(arg, name));

    public bool Has(string name) => GetAll(name).Any();

    /// <summary>The text after "=" of each such switch, empty where there is none.</summary>
    public IEnumerable<string> GetValues(string name) =>
        GetAll(name).Select(arg => arg.IndexOf('=') is var sign and >= 0 ? arg[(sign + 1)..] : "");

    public string? GetFirstValue(string name) => GetValues(name).FirstOrDefault();

    public string? GetLastValue(string name) => GetValues(name).LastOrDefault();

    public bool TryGetIntAt(int index, out int value)
    {
        value = 0;
        return index >= 0 && index < Args.Length && int.TryParse(Args[index], out value);
    }

    public override string ToString() => $"[CommandLineArgs: {string.Join(' ', Args)}]";

    public IEnumerator<string> GetEnumerator() => Args.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static bool IsSwitch(string arg, string name)
    {
        var end = PrefixLength + name.Length;
        return arg.Length >= end
            && string.CompareOrdinal(arg, PrefixLength, name, 0, name.Length) == 0
            && (arg.Length == end || arg[end] == '=');
    }
}
