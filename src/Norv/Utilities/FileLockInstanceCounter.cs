/*
 * Gives processes distinct small numbers by means of lock files in a folder of the temp directory.
 * Get tries the numbers upwards and keeps the first file that LockFile.Take can open; the instance
 * then owns that open stream.
 */
namespace Norv.Utilities;

/// <summary>A number from 1 to 254 that no other running process of this machine holds under the same name.</summary>
public sealed class FileLockInstanceCounter : IDisposable
{
    private const byte MaxInstanceId = 254;

    /// <summary>
    /// The open stream is the claim to the number, so keep the instance as long as the number is in
    /// use.
    /// </summary>
    private readonly FileStream FileStream;

    private FileLockInstanceCounter(byte instanceId, FileStream fileStream)
    {
        InstanceId = instanceId;
        FileStream = fileStream;
    }

    public byte InstanceId { get; }

    public static FileLockInstanceCounter Get(string name)
    {
        if (string.IsNullOrEmpty(name))
            throw new ArgumentException("name is a null or empty string", nameof(name));
        var folder = Directory.CreateDirectory(Path.Combine(Path.GetTempPath(), name)).FullName;
        // A limit below 255 lets the byte counter pass it and end the loop without wrapping.
        for (byte id = 1; id <= MaxInstanceId; id++)
        {
            try
            {
                var file = LockFile.Take(Path.Combine(folder, id + ".lock"));
                Console.WriteLine("Take id {0} success.", id);
                return new(id, file);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Console.WriteLine("Take id {0} fail: {1}", id, error.Message);
            }
        }
        throw new IOException("Can't create lock file");
    }

    /// <summary>
    /// Closing also deletes the file, which frees the number.
    /// </summary>
    public void Dispose() => FileStream.Dispose();
}
