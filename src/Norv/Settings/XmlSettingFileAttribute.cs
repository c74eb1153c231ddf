using System.Reflection;

namespace Norv.Settings;

/// <summary>Names a file that holds rows of the marked type, and the element of one row.</summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class XmlSettingFileAttribute : Attribute
{
    public string FileName { get; }
    public string NodeName { get; }

    public XmlSettingFileAttribute(string file, string? node = null)
    {
        if (string.IsNullOrEmpty(file))
            throw new ArgumentException($"The file '{file}' arg is empty or null.");
        FileName = file;
        NodeName = node ?? Path.GetFileNameWithoutExtension(file);
    }

    public static XmlSettingFileAttribute[] GetDefines(Type type) =>
        type.GetCustomAttributes<XmlSettingFileAttribute>(false).ToArray();
}
