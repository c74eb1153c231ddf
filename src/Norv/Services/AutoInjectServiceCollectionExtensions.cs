using System.Reflection;
using Microsoft.Extensions.DependencyInjection;

namespace Norv.Services;

public static class AutoInjectServiceCollectionExtensions
{
    /// <summary>Registers every class of the given modules that carries <see cref="AutoInjectAttribute"/>.</summary>
    public static IServiceCollection AddAutoInjectService(this IServiceCollection services, params IEnumerable<Assembly> modules)
    {
        foreach (var type in modules.SelectMany(module => module.GetTypes()))
        {
            if (!type.IsClass || type.IsAbstract || AutoInjectAttribute.GetDefine(type) is not { } define)
                continue;
            services.Add(new ServiceDescriptor(define.ServiceType ?? type, type, define.Lifetime));
        }
        return services;
    }
}
