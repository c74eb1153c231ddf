using Microsoft.AspNetCore.Http;

namespace PracticeServer.Connections;

/// <summary>Takes the WebSockets of game clients; everything else goes on to the documents.</summary>
public class GameSocket(RequestDelegate next, GameWorld world, IProtocolSerializer serializer)
{
    public async Task InvokeAsync(HttpContext context)
    {
        if (!context.WebSockets.IsWebSocketRequest)
        {
            await next(context);
            return;
        }
        using var socket = await context.WebSockets.AcceptWebSocketAsync();
        var connection = new Connection(socket, serializer);
        await connection.Run(world, context.RequestAborted);
    }
}
