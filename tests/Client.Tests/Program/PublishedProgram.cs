using System.Collections.Concurrent;
using System.Diagnostics;
using Engine.Tests;
using GameCore.Tests.Sample;

namespace Client.Tests;

/// <summary>
/// The program that ./play starts, on a display and a device of its own. Mouse and keys come from the window system;
/// the <see cref="Lookout"/> says where things are.
/// </summary>
internal sealed class PublishedProgram : IDisposable
{
    /// <summary>For each step. It only counts when a test fails.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(4);

    private static readonly string Root = Path.GetDirectoryName(SampleData.Content)!;
    private static readonly Lazy<string> Published = new(Publish);

    private readonly ConcurrentQueue<string> _errors = new();
    private readonly TempFolder _home;
    private readonly Process _program;

    public PublishedProgram(params string[] arguments)
    {
        var file = Published.Value;
        (_home, Screen) = (new TempFolder(), new VirtualScreen());
        _program = Process.Start(new ProcessStartInfo("dotnet", [file, .. arguments])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment =
            {
                ["DISPLAY"] = Screen.Name,
                ["WAYLAND_DISPLAY"] = null,
                ["ALSOFT_DRIVERS"] = "null",
                ["XDG_DATA_HOME"] = _home.Root,
                ["DOTNET_STARTUP_HOOKS"] = typeof(Lookout).Assembly.Location,
            },
        })!;
        _program.ErrorDataReceived += (_, line) =>
        {
            if (!string.IsNullOrEmpty(line.Data))
                _errors.Enqueue(line.Data);
        };
        _program.BeginErrorReadLine();
    }

    public VirtualScreen Screen { get; }

    /// <summary>Starts it where nobody could see it, and returns how it ended and what it said.</summary>
    public static (int Status, string Words) RunUnseen(params string[] arguments)
    {
        var file = Published.Value;
        using var home = new TempFolder();
        using var program = Process.Start(new ProcessStartInfo("dotnet", [file, .. arguments])
        {
            RedirectStandardError = true,
            Environment = { ["DISPLAY"] = null, ["WAYLAND_DISPLAY"] = null, ["ALSOFT_DRIVERS"] = "null", ["XDG_DATA_HOME"] = home.Root },
        })!;
        var words = program.StandardError.ReadToEndAsync();
        if (!program.WaitForExit(Patience))
            program.Kill(entireProcessTree: true);
        program.WaitForExit();
        return (program.ExitCode, words.Result);
    }

    /// <summary>Clicks whichever of the buttons is free, until the goal is. A click that comes too early or too late is simply made again.</summary>
    public void Reach(string goal, params string[] buttons)
    {
        string[] asked = [goal, .. buttons], seen = [];
        WaitFor(() => string.Join("; ", asked.Zip(seen, (name, answer) => $"{name}: {answer}")), () =>
        {
            var before = seen;
            seen = Ask(asked);
            // Only what rests is sure to be there when the click arrives.
            var free = Enumerable.Range(0, before.Length).FirstOrDefault(i => seen[i] == before[i] && seen[i].StartsWith(Lookout.Free), -1);
            if (free > 0)
                Click(seen[free]);
            return free == 0;
        });
    }

    public void Type(string field, string text)
    {
        Reach(field);
        Click(Ask(field)[0]);
        Use("type", text);
    }

    public string[] Ask(params string[] paths)
    {
        Check(!_program.HasExited, "The program has ended.");
        _program.StandardInput.WriteLine(string.Join('|', paths));
        var answer = _program.StandardOutput.ReadLineAsync();
        Check(answer.Wait(Patience) && answer.Result != null, "No frame comes.");
        return answer.Result!.Split('|');
    }

    public void WaitFor(Func<string> complaint, Func<bool> isDone)
    {
        for (var watch = Stopwatch.StartNew(); !isDone(); Thread.Sleep(50))
            Check(watch.Elapsed < Patience && _errors.IsEmpty, complaint());
    }

    /// <summary>Asks it to end, as the system does at a shutdown. It must do so in order, and have logged no error.</summary>
    public void End()
    {
        Run(new("bash", ["-c", $"kill {_program.Id}"]));
        Check(_program.WaitForExit(Patience), "The program does not end.");
        // Until the last of its errors is read.
        _program.WaitForExit();
        Check(_program.ExitCode == 0 && _errors.IsEmpty, $"The program ended with {_program.ExitCode}.");
    }

    public void Dispose()
    {
        // A message about a failed start is a process of its own.
        _program.Kill(entireProcessTree: true);
        _program.WaitForExit();
        _program.Dispose();
        Screen.Dispose();
        _home.Dispose();
    }

    private static string Publish()
    {
        var log = Path.Combine(Directory.CreateDirectory(Path.Combine(Root, "artifacts")).FullName, "publish.log");
        var status = Run(new("bash", ["-c", "bash tools/publish.sh >\"$0\" 2>&1", log]) { WorkingDirectory = Root });
        Assert.True(status == 0, File.ReadAllText(log));
        return Path.Combine(Root, "artifacts", "game", "Vyr.dll");
    }

    private static int Run(ProcessStartInfo start)
    {
        using var process = Process.Start(start)!;
        process.WaitForExit();
        return process.ExitCode;
    }

    private void Click(string place) => Use(["mousemove", .. place[Lookout.Free.Length..].Split(' '), "click", "1"]);

    /// <summary>Gives the game some frames for it, however long they take.</summary>
    private void Use(params string[] command)
    {
        Check(Run(new("xdotool", command) { Environment = { ["DISPLAY"] = Screen.Name } }) == 0, "xdotool failed.");
        for (var frame = 0; frame < 3; frame++)
            Ask("Nothing/");
    }

    private void Check(bool holds, string complaint) => Assert.True(holds, string.Join('\n', [complaint, .. _errors]));
}
