using System.Reflection;

namespace Norv.Settings;

/// <summary>Moves a row type's table forward (below 100) or back in the order of loading.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class SettingLoadPriority(byte priority) : Attribute
{
    public const byte DefaultPriority = 100;

    public byte Priority { get; } = priority;

    public static byte GetOrder(Type settingType) =>
        settingType.GetCustomAttribute<SettingLoadPriority>(false)?.Priority ?? DefaultPriority;
}
