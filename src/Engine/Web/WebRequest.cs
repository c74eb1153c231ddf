using System.Text;

namespace Vyr.Engine;

/// <summary>
/// A request to an http, https or file address, on its way since it was made. Wait for it in a routine, then read what
/// came. A failure is an answer too: it never raises.
/// </summary>
public sealed class WebRequest : IWaitable, IDisposable
{
    // Nothing that the game fetches comes near it; a broken server must not fill the machine.
    private const long LargestBody = 1L << 30;

    private readonly CancellationTokenSource _stop = new();
    private byte[] _bytes = [];
    private Dictionary<string, string> _headers = [];
    private long _received;

    private WebRequest(string address) => Address = address;

    public string Address { get; }

    public bool IsDone { get; private set; }

    /// <summary>What went wrong, or nothing.</summary>
    public string? Error { get; private set; }

    /// <summary>No answer came, or it broke off.</summary>
    public bool IsNetworkError => Error != null && ResponseCode == 0;

    /// <summary>The server answered that it will not.</summary>
    public bool IsHttpError => ResponseCode >= 400;

    /// <summary>200 for a file; 0 without an answer.</summary>
    public int ResponseCode { get; private set; }

    /// <summary>Bytes of the body so far.</summary>
    public long ReceivedBytes => Interlocked.Read(ref _received);

    /// <summary>From 0 to 1; stays 0 while the size is unknown.</summary>
    public float Progress => IsDone ? 1 : Size > 0 ? Math.Min(1, (float)ReceivedBytes / Size) : 0;

    /// <summary>The body; empty if it went to a file.</summary>
    public byte[] Bytes => _bytes;

    public string Text => new StreamReader(new MemoryStream(_bytes), Encoding.UTF8).ReadToEnd();

    /// <summary>The body as a picture, or nothing if it is none.</summary>
    public Picture? Picture => PictureFile.Decode(_bytes);

    internal long Size { get; set; }

    /// <summary>Asks for what the address holds.</summary>
    /// <param name="timeout">Seconds without a sign of the server until the request fails; 0 or less waits for ever.</param>
    /// <param name="largest">An answer of more bytes fails.</param>
    /// <param name="insists">A server that can't be reached is asked again until the timeout is over.</param>
    public static WebRequest Get(string address, float timeout = 0, long largest = LargestBody, bool insists = false) =>
        new WebRequest(address).Send(new WebFetch(timeout) { LargestBody = largest, Insists = insists });

    /// <summary>Asks for the headers alone.</summary>
    public static WebRequest Head(string address, float timeout = 0) =>
        new WebRequest(address).Send(new WebFetch(timeout) { HeadersOnly = true });

    /// <summary>
    /// Saves what the address holds. What a broken download left is taken up again, so the address must always hold the
    /// same; the file appears once it is whole.
    /// </summary>
    /// <inheritdoc cref="Get"/>
    public static WebRequest Save(string address, string file, float timeout = 0, long largest = LargestBody) =>
        new WebRequest(address).Send(new WebFetch(timeout) { File = file, LargestBody = largest });

    /// <summary>A header of the answer, whatever its letter case, or nothing.</summary>
    public string? Header(string name) => _headers.GetValueOrDefault(name);

    /// <summary>Breaks the request off if it still runs, and gives its memory back.</summary>
    public void Dispose()
    {
        _stop.Cancel();
        _bytes = [];
    }

    internal void Receive(long bytes) => Interlocked.Add(ref _received, bytes);

    private WebRequest Send(WebFetch fetch)
    {
        Task.Run(async () =>
        {
            var answer = await fetch.Run(this, _stop.Token);
            MainThread.Post(() => Finish(answer));
        });
        return this;
    }

    private void Finish(WebAnswer answer)
    {
        (ResponseCode, Error, _headers) = (answer.Code, answer.Error, answer.Headers);
        if (!_stop.IsCancellationRequested)
            _bytes = answer.Body;
        IsDone = true;
    }
}
