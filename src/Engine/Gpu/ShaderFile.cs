/*
 * Collects two GLSL texts and the declarations of their uniforms, samplers and vertex inputs
 * through calls that can be chained, then writes them all as one block of bytes. Write sets down
 * buffers, shaders, parameters and the technique in the order in which the library reads them.
 * These sections refer to each other by number: a uniform's parameter number is its place in the
 * list, and samplers count on after the last uniform. All declarations must therefore be in place
 * before Write runs.
 */
using System.Text;

namespace Vyr.Engine;

/// <summary>
/// Puts GLSL texts into the container that the graphics library loads effects from, so that no shader compiler is
/// needed. Each uniform is a <c>vec4</c> of <c>vs_uniforms_vec4</c> or <c>ps_uniforms_vec4</c>, in the order given.
/// </summary>
internal sealed class ShaderFile
{
    private const byte Version = 11;
    private readonly List<Uniform> _uniforms = [];
    private readonly List<string> _samplers = [];
    private readonly List<VertexInput> _inputs = [];

    public required string Vertex { get; init; }

    public required string Pixel { get; init; }

    /// <summary>A matrix for the vertex shader: four uniforms, one for each of its columns.</summary>
    public ShaderFile Matrix(string name) => Add(new Uniform(name, true, 4));

    public ShaderFile VertexVector(string name) => Add(new Uniform(name, true, 1));

    public ShaderFile PixelVector(string name) => Add(new Uniform(name, false, 1));

    /// <summary>A texture; the GLSL text knows its sampler by the same name.</summary>
    public ShaderFile Texture(string name)
    {
        _samplers.Add(name);
        return this;
    }

    /// <summary>An attribute of the vertices, by the usage and index of the vertex declaration.</summary>
    public ShaderFile Input(string name, Microsoft.Xna.Framework.Graphics.VertexElementUsage usage, int index = 0)
    {
        _inputs.Add(new VertexInput(name, (byte)usage, (byte)index));
        return this;
    }

    public byte[] Write()
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream, Encoding.UTF8);
        // The u8 text goes out as four bare bytes, while strings given to the writer elsewhere are
        // preceded by their length.
        writer.Write("MGFX"u8);
        writer.Write(Version);
        writer.Write((byte)0);
        writer.Write(HashOf(Vertex + Pixel));
        WriteBuffers(writer);
        WriteShaders(writer);
        WriteParameters(writer);
        WriteTechnique(writer);
        writer.Write("MGFX"u8);
        writer.Flush();
        return stream.ToArray();
    }

    private ShaderFile Add(Uniform uniform)
    {
        _uniforms.Add(uniform);
        return this;
    }

    private void WriteBuffers(BinaryWriter writer)
    {
        writer.Write(2);
        // The vertex buffer comes first even when it is empty, since the shaders name their buffer
        // by this order: 0 for vertex, 1 for pixel.
        foreach (var isVertex in (bool[])[true, false])
        {
            var own = _uniforms.Where(uniform => uniform.IsVertex == isVertex).ToList();
            writer.Write(isVertex ? "vs_uniforms_vec4" : "ps_uniforms_vec4");
            // A row is four floats, 16 bytes. A matrix followed by a vector makes 5 rows, so 80
            // bytes, with the vector at offset 64.
            writer.Write((short)(own.Sum(uniform => uniform.Rows) * 16));
            writer.Write(own.Count);
            var offset = 0;
            foreach (var uniform in own)
            {
                // The number counts through the uniforms of both shaders, not just this buffer's.
                // Records compare by value, so each uniform needs to be distinct for IndexOf to
                // find its own place.
                writer.Write(_uniforms.IndexOf(uniform));
                writer.Write((ushort)offset);
                offset += uniform.Rows * 16;
            }
        }
    }

    private void WriteShaders(BinaryWriter writer)
    {
        writer.Write(2);
        WriteShader(writer, Vertex, isVertex: true);
        WriteShader(writer, Pixel, isVertex: false);
    }

    private void WriteShader(BinaryWriter writer, string text, bool isVertex)
    {
        writer.Write(isVertex);
        writer.Write("");
        writer.Write("main");
        // ASCII turns any other character into a question mark, even in a GLSL comment. The length
        // written next counts these bytes.
        var code = Encoding.ASCII.GetBytes(text);
        writer.Write(code.Length);
        writer.Write(code);
        writer.Write((byte)(isVertex ? 0 : _samplers.Count));
        for (var i = 0; i < _samplers.Count && !isVertex; i++)
        {
            writer.Write((byte)0);
            writer.Write((byte)i);
            writer.Write((byte)i);
            writer.Write(false);
            writer.Write(_samplers[i]);
            // WriteParameters puts samplers after the uniforms: with five uniforms, the first
            // sampler is parameter 5. The number has to fit a byte, so it must not pass 255.
            writer.Write((byte)(_uniforms.Count + i));
        }

        writer.Write((byte)1);
        // The buffer's place in WriteBuffers.
        writer.Write((byte)(isVertex ? 0 : 1));
        writer.Write((byte)(isVertex ? _inputs.Count : 0));
        for (var i = 0; i < _inputs.Count && isVertex; i++)
        {
            writer.Write(_inputs[i].Name);
            writer.Write(_inputs[i].Usage);
            writer.Write(_inputs[i].Index);
            writer.Write((short)i);
        }
    }

    private void WriteParameters(BinaryWriter writer)
    {
        // The first three are kinds and the last two are types. Both 3s can stand side by side
        // because they go into different fields.
        const byte vector = 1, matrix = 2, texture = 3, single = 3, texture2D = 7;
        // The reader relies on this count, so it must match the entries of both loops below.
        writer.Write(_uniforms.Count + _samplers.Count);
        foreach (var uniform in _uniforms)
        {
            WriteParameter(writer, uniform.Rows > 1 ? matrix : vector, single, uniform.Name, uniform.Rows, 4);
            // Starting values follow each uniform: 16 zeros for a matrix, 4 for a vector. Samplers
            // have no rows and get none.
            for (var i = 0; i < uniform.Rows * 4; i++)
                writer.Write(0f);
        }

        foreach (var sampler in _samplers)
            WriteParameter(writer, texture, texture2D, sampler, 0, 0);
    }

    /// <summary>
    /// Writes the part that all parameters share; the caller must add any starting values directly
    /// afterwards.
    /// </summary>
    private static void WriteParameter(BinaryWriter writer, byte kind, byte type, string name, int rows, int columns)
    {
        writer.Write(kind);
        writer.Write(type);
        writer.Write(name);
        writer.Write("");
        writer.Write(0);
        writer.Write((byte)rows);
        writer.Write((byte)columns);
        writer.Write(0);
        writer.Write(0);
    }

    /// <summary>
    /// One technique with one pass, which is the one that Shader.Apply picks by index 0.
    /// </summary>
    private static void WriteTechnique(BinaryWriter writer)
    {
        writer.Write(1);
        writer.Write("Main");
        writer.Write(0);
        writer.Write(1);
        writer.Write("Main");
        writer.Write(0);
        // Vertex shader 0 and then pixel shader 1, as WriteShaders orders them.
        writer.Write(0);
        writer.Write(1);
        writer.Write(false);
        writer.Write(false);
        writer.Write(false);
    }

    /// <summary>The library keeps one effect for each key, so the key must follow the text and nothing else.</summary>
    private static int HashOf(string text)
    {
        // Unlike string.GetHashCode, this gives the same number in every run. Overflow simply
        // wraps. The text "a" gives 17 * 31 + 97 = 624.
        var hash = 17;
        foreach (var c in text)
            hash = unchecked(hash * 31 + c);
        return hash;
    }

    /// <summary>
    /// Rows decides both the size in the buffer and the kind of parameter: more than one makes it a
    /// matrix.
    /// </summary>
    private sealed record Uniform(string Name, bool IsVertex, int Rows);

    private readonly record struct VertexInput(string Name, byte Usage, byte Index);
}
