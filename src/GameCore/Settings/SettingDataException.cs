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

    public SettingDataException(IIndexableSettingEntry<uint> row, string reason)
        : base($"{FileOf(row.GetType())} #{row.Index}: {reason}")
    {
    }

    public SettingDataException(IGroupingSettingEntry<uint> row, string reason)
        : base($"{FileOf(row.GetType())} #{row.GroupKey}: {reason}")
    {
    }

    private static string FileOf(MemberInfo rowType) => rowType.GetCustomAttributes<XmlSettingFileAttribute>().First().FileName;
}
