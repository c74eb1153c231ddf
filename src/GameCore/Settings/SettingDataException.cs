using System.Reflection;
using Norv.Settings;

namespace GameCore;

/// <summary>Game data that does not fit together; the message names the file, the row and what is wrong with it.</summary>
public class SettingDataException : ArgumentException
{
    public SettingDataException(Type rowType, string reason)
        : base($"{FileOf(rowType)}: {reason}")
    {
    }

    public SettingDataException(ISettingEntry row, string reason)
        : base($"{PlaceOf(row)}: {reason}")
    {
    }

    /// <summary>The file and the row, as designers look for them.</summary>
    internal static string PlaceOf(ISettingEntry row) => FileOf(row.GetType()) + row switch
    {
        IIndexableSettingEntry<uint> entry => $" #{entry.Index}",
        IGroupingSettingEntry<uint> entry => $" #{entry.GroupKey}",
        _ => "",
    };

    private static string FileOf(MemberInfo rowType) => rowType.GetCustomAttributes<XmlSettingFileAttribute>().First().FileName;
}
