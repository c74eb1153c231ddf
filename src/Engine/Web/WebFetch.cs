/*
 * Fetches one address and turns success, failure and timeout alike into a WebAnswer. Run sends
 * file addresses to ReadFile and others to Reach, which repeats Ask if the fetch insists. Both
 * ways end in Take, which puts the body into memory or through a draft into File, while Copy moves
 * the bytes and tells the request how many have come. One token source, patience, runs through all
 * of it; Wait sets its deadline at the start and moves it on with each piece.
 */
using System.Globalization;
using System.Net;
using System.Net.Http.Headers;

namespace Vyr.Engine;

/// <summary>Carries out one request beside the frames.</summary>
internal sealed class WebFetch(float timeout)
{
    private const int PieceSize = 64 * 1024;

    private static readonly TimeSpan TimeBetweenAttempts = TimeSpan.FromSeconds(1);

    /// <summary>
    /// Shared by all fetches, so that connections are reused; renewing them after five minutes lets
    /// a changed DNS entry take effect.
    /// </summary>
    private static readonly HttpClient Client = new(new SocketsHttpHandler
    {
        UseCookies = false,
        PooledConnectionLifetime = TimeSpan.FromMinutes(5),
    })
    {
        // HttpClient would otherwise give up after 100 seconds by itself; the limit comes from the
        // patience token instead.
        Timeout = Timeout.InfiniteTimeSpan,
    };

    /// <summary>
    /// Why the last attempt failed, so that a timeout while insisting tells the cause.
    /// </summary>
    private string? _problem;

    public bool HeadersOnly { get; init; }

    public bool Insists { get; init; }

    /// <summary>Bytes.</summary>
    public long LargestBody { get; init; }

    /// <summary>Where the body goes, if not into memory.</summary>
    public string? File { get; init; }

    private string Draft => File + ".part";

    public async Task<WebAnswer> Run(WebRequest request, CancellationToken stop)
    {
        using var patience = CancellationTokenSource.CreateLinkedTokenSource(stop);
        try
        {
            if (!Uri.TryCreate(request.Address, UriKind.Absolute, out var uri))
                throw new HttpRequestException("This is no address.");
            Wait(patience);
            return uri.IsFile ? await ReadFile(request, uri, patience) : await Reach(request, uri, patience);
        }
        catch (OperationCanceledException)
        {
            // An abort and a timeout both cancel the linked token; only stop tells which it was.
            return new WebAnswer { Error = stop.IsCancellationRequested ? "Request aborted" : _problem ?? "Request timeout" };
        }
        catch (Exception error) when (error is HttpRequestException or IOException or UnauthorizedAccessException or NotSupportedException)
        {
            return new WebAnswer { Error = error.Message };
        }
        catch (Exception error)
        {
            // An answer must come even now: if Run raised, WebRequest.Finish would not be called
            // and the request would never be done.
            Guard.Report(request.Address, error);
            return new WebAnswer { Error = error.Message };
        }
    }

    private async Task<WebAnswer> ReadFile(WebRequest request, Uri uri, CancellationTokenSource patience)
    {
        // What follows a "?" tells versions apart and is no part of the name.
        var path = uri.LocalPath.Split('?')[0];
        if (!System.IO.File.Exists(path))
            return new WebAnswer { Code = 404, Error = "404 Not Found" };
        await using var file = System.IO.File.OpenRead(path);
        var answer = new WebAnswer { Code = 200, Body = await Take(request, file, file.Length, patience) };
        answer.Headers["Content-Length"] = file.Length.ToString(CultureInfo.InvariantCulture);
        return answer;
    }

    private async Task<WebAnswer> Reach(WebRequest request, Uri uri, CancellationTokenSource patience)
    {
        while (true)
        {
            try
            {
                return await Ask(request, uri, patience);
            }
            catch (HttpRequestException error) when (Insists)
            {
                _problem = error.Message;
                // A failed attempt doesn't call Wait, so the timeout runs on across attempts and
                // ends this loop through the token.
                await Task.Delay(TimeBetweenAttempts, patience.Token);
            }
        }
    }

    private async Task<WebAnswer> Ask(WebRequest request, Uri uri, CancellationTokenSource patience)
    {
        // A message can be sent only once, so each attempt builds its own. With a draft of 1000
        // bytes it asks for the bytes from index 1000 on.
        using var message = new HttpRequestMessage(HeadersOnly ? HttpMethod.Head : HttpMethod.Get, uri);
        if (File != null && System.IO.File.Exists(Draft))
            message.Headers.Range = new RangeHeaderValue(new FileInfo(Draft).Length, null);
        using var response = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, patience.Token);
        var code = (int)response.StatusCode;
        // The rest of a draft that no longer fits can't be asked for.
        if (response.StatusCode == HttpStatusCode.RequestedRangeNotSatisfiable)
            System.IO.File.Delete(Draft);
        var headers = response.Headers.Concat(response.Content.Headers)
            .ToDictionary(header => header.Key, header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase);
        if (!response.IsSuccessStatusCode)
            return new WebAnswer { Code = code, Headers = headers, Error = $"{code} {response.ReasonPhrase}" };
        await using var body = await response.Content.ReadAsStreamAsync(patience.Token);
        // Partial content means that just the missing end is coming, to be appended; with any
        // other success the draft is begun anew.
        var bytes = await Take(request, body, response.Content.Headers.ContentLength ?? 0, patience, response.StatusCode == HttpStatusCode.PartialContent);
        return new WebAnswer { Code = code, Headers = headers, Body = bytes };
    }

    private async Task<byte[]> Take(WebRequest request, Stream body, long size, CancellationTokenSource patience, bool goesOn = false)
    {
        if (HeadersOnly)
            return [];
        if (File == null)
        {
            using var memory = new MemoryStream();
            await Copy(request, body, memory, size, patience);
            return memory.ToArray();
        }

        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(File))!);
        await using (var draft = new FileStream(Draft, goesOn ? FileMode.Append : FileMode.Create, FileAccess.Write))
        {
            // Counts what an earlier download left: a draft of 1000 bytes with 500 to come gives a
            // Size of 1500, so Progress starts at two thirds.
            request.Receive(draft.Length);
            await Copy(request, body, draft, size, patience);
        }

        // The draft must be closed before it is moved. A failure while copying skips this, and the
        // draft stays for the next Save.
        System.IO.File.Move(Draft, File, overwrite: true);
        return [];
    }

    private async Task Copy(WebRequest request, Stream from, Stream to, long size, CancellationTokenSource patience)
    {
        request.Size = request.ReceivedBytes + size;
        var piece = new byte[PieceSize];
        for (int count; (count = await from.ReadAsync(piece, patience.Token)) > 0;)
        {
            Wait(patience);
            // The length checked below includes a draft that was taken up, so the limit holds for
            // the whole body. As the check follows the write, up to one piece may lie beyond the
            // limit for a moment.
            await to.WriteAsync(piece.AsMemory(0, count), patience.Token);
            request.Receive(count);
            if (to.Length <= LargestBody)
                continue;
            // Nobody has any use for the beginning.
            to.SetLength(0);
            // Not an HttpRequestException, so Reach doesn't ask again.
            throw new IOException("The answer is too long.");
        }
    }

    /// <summary>Every sign of life gives the server its whole time again.</summary>
    private void Wait(CancellationTokenSource patience)
    {
        // CancelAfter replaces the earlier deadline; with 0 or less none is set, and only stop can
        // end the wait.
        if (timeout > 0)
            patience.CancelAfter(TimeSpan.FromSeconds(timeout));
    }
}
