namespace Norv.Settings;

public abstract partial class SettingContext
{
    /// <summary>The table that was just loaded from a serialized stream.</summary>
    public readonly struct LoadSerializeFileProgress(int total, int index, int? entities, Type settingType)
    {
        public readonly int Total = total;

        /// <summary>Counted from 1.</summary>
        public readonly int Index = index;

        /// <summary>Rows in the stream, or none when it held no array.</summary>
        public readonly int? Entities = entities;
        public readonly Type SettingType = settingType;
    }
}
