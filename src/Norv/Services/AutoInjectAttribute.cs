using System.Reflection;
using Microsoft.Extensions.DependencyInjection;

namespace Norv.Services;

/// <summary>Marks a class for registration in the global services.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class AutoInjectAttribute(Type? serviceType = null, ServiceLifetime lifetime = ServiceLifetime.Singleton) : Attribute
{
    public Type? ServiceType { get; } = serviceType;
    public ServiceLifetime Lifetime { get; } = lifetime;

    public static AutoInjectAttribute? GetDefine(Type type) => type.GetCustomAttribute<AutoInjectAttribute>(true);
}
