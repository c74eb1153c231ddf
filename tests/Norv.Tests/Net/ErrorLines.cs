/*
 * Listens to the shared logger from construction until disposal and keeps only Error records that
 * start with one of two prefixes.
 */
using System.Collections.Concurrent;
using Norv.Loggers;

namespace Norv.Tests.Net;

/// <summary>The error lines that connections write while a test runs.</summary>
internal sealed class ErrorLines : IDisposable
{
    /// <summary>
    /// Connections may log from another thread than the one that reads, hence a concurrent queue.
    /// </summary>
    private readonly ConcurrentQueue<string> _lines = new();

    public IReadOnlyCollection<string> Lines => _lines;

    public ErrorLines() => Logger.Instance.AttachTarget(Add);

    public void Dispose() => Logger.Instance.DetachTarget(Add);

    private void Add(LogRecord record)
    {
        if (record.Level == LogLevel.Error && (record.Content.StartsWith("Protocol ") || record.Content.StartsWith("HandleSocketError")))
            _lines.Enqueue(record.Content);
    }
}
