using System.Net;
using Microsoft.AspNetCore.Http;

namespace PracticeServer.Http;

/// <summary>
/// Listening on this machine alone doesn't keep out the web pages that are open on it. They give themselves away: a page
/// names its origin, and one whose name was pointed at this machine asks for that name.
/// </summary>
public class OwnMachineOnly(RequestDelegate next)
{
    public Task InvokeAsync(HttpContext context)
    {
        var request = context.Request;
        if (IsThisMachine(request.Host.Host) && request.Headers.Origin.All(origin => origin == $"{request.Scheme}://{request.Host}"))
            return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }

    private static bool IsThisMachine(string host) =>
        host.Equals("localhost", StringComparison.OrdinalIgnoreCase) || (IPAddress.TryParse(host, out var address) && IPAddress.IsLoopback(address));
}
