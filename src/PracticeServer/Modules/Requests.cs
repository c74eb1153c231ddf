/*
 * Maps each message type to a module method by reflection, once at construction, and answers
 * messages through that table. Answer clears the message's lists of nulls, invokes the method,
 * then has every module review the player, so that the reviews see what the request did. They run
 * in the order in which the modules were given.
 */
using System.Reflection;
using PracticeServer.Players;

namespace PracticeServer.Modules;

/// <summary>Finds the module method that answers a message.</summary>
public sealed class Requests
{
    private readonly Module[] _modules;
    private readonly Dictionary<Type, (Module Module, MethodInfo Method)> _methods = [];

    public Requests(IEnumerable<Module> modules)
    {
        const BindingFlags Declared = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;
        _modules = [.. modules];
        foreach (var module in _modules)
        {
            foreach (var method in module.GetType().GetMethods(Declared))
            {
                // A public method with just these two parameters is a handler, whatever its name.
                // Add throws when two handlers take the same message type, so a clash shows at
                // construction.
                if (method.GetParameters() is [var message, var player]
                    && player.ParameterType == typeof(Player) && ProtocolBase.IsAssignableFromType(message.ParameterType))
                    _methods.Add(message.ParameterType, (module, method));
            }
        }
    }

    public IEnumerable<ProtocolBase> Answer(ProtocolBase message, Player player)
    {
        if (!_methods.TryGetValue(message.GetType(), out var handler))
        {
            Logger.Instance.Warning("No module answers {0}.", message.GetType().Name);
            return [];
        }
        DropHoles(message);
        // DoNotWrapExceptions lets a handler's own exception through, and the reviews are then
        // skipped. A sequence is copied at once, so that a lazy handler has done its work before
        // they run. A void handler gives no replies.
        ProtocolBase[] replies = handler.Method.Invoke(handler.Module, BindingFlags.DoNotWrapExceptions, null, [message, player], null) switch
        {
            ProtocolBase reply => [reply],
            IEnumerable<ProtocolBase> several => [.. several],
            _ => [],
        };
        foreach (var module in _modules)
            module.Review(player);
        return replies;
    }

    /// <summary>The wire allows a list with nothing in a place. It asks for nothing there, and no module has to think of it.</summary>
    private static void DropHoles(ProtocolBase message)
    {
        foreach (var field in message.GetType().GetFields())
        {
            if (field.GetValue(message) is not object?[] list || !list.Contains(null))
                continue;
            var kept = list.OfType<object>().ToArray();
            // SetValue takes only an array of the field's own element type, so an object[] won't
            // do. [a, null, b] becomes [a, b].
            var whole = Array.CreateInstanceFromArrayType(field.FieldType, kept.Length);
            kept.CopyTo(whole, 0);
            field.SetValue(message, whole);
        }
    }
}
