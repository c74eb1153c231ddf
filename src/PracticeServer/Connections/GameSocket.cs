using Microsoft.AspNetCore.Http;
using Microsoft.Extensions.DependencyInjection;

namespace PracticeServer.Connections;

/// <summary>
/// Takes the WebSockets of game clients, which wait until the world is there; everything else goes on to the documents.
/// </summary>
public class GameSocket(RequestDelegate next, IServiceProvider services)
{
    public async Task InvokeAsync(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            await next(context);
            return;
        }
        var world = services.GetRequiredService<GameWorld>();
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var connection = new Connection(socket, services.GetRequiredService<IProtocolSerializer>());
        await connection.Run(world, context.RequestAborted);
    }
}
