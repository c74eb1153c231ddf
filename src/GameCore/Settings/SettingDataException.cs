using System.Reflection;
using Norv.Settings;

namespace GameCore;

/// <summary>Game data that does not fit together; the message names the file, the row and what is wrong with it.</summary>
public class SettingDataException : ArgumentException
{
    /// <summary>Of a long list, the first are enough to begin with.</summary>
    private const int MostNamed = 10;

    public SettingDataException(Type rowType, string reason)
        : base($"{FileOf(rowType)}: {reason}")
    {
    }

    public SettingDataException(ISettingEntry row, string reason)
        : base($"{PlaceOf(row)}: {reason}")
    {
    }

    /// <param name="mistakes">One line each.</param>
    public SettingDataException(IReadOnlyCollection<string> mistakes)
        : base(string.Join('\n', mistakes.Take(MostNamed)) + (mistakes.Count > MostNamed ? $"\nAnd {mistakes.Count - MostNamed} more." : ""))
    {
    }

    /// <summary>The file and the row, as designers look for them.</summary>
    internal static string PlaceOf(ISettingEntry row) => FileOf(row.GetType()) + IdOf(row);

    /// <summary>Empty for what has none.</summary>
    internal static string IdOf(object row) => row switch
    {
        IIndexableSettingEntry<uint> entry => $" #{entry.Index}",
        IGroupingSettingEntry<uint> entry => $" #{entry.GroupKey}",
        _ => "",
    };

    /// <summary>Lines of talks may stand in any of several.</summary>
    private static string FileOf(MemberInfo rowType) => string.Join(" or ", rowType.GetCustomAttributes<XmlSettingFileAttribute>().Select(file => file.FileName).Order());
}
