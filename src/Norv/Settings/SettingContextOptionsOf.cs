using Norv.Serialization;

namespace Norv.Settings;

/// <summary>Ties one options record to one context class, so that a service container hands each context its own.</summary>
public class SettingContextOptions<TContext>(ObjectSerializerOptions? serializerOptions = null) : SettingContextOptions(serializerOptions)
    where TContext : SettingContext;
