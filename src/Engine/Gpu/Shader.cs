/*
 * Turns a ShaderFile into an effect on the GPU and sets its values. Whichever Set or Apply comes
 * first builds the effect through the Effect property, and later calls reuse it. Values set stay
 * in the effect until Apply hands them to the device, so they must be set before Apply and Apply
 * must precede the drawing call.
 */
using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>A pair of GLSL programs, brought to the GPU when they are first needed.</summary>
internal sealed class Shader(GraphicsDevice device, ShaderFile file) : IDisposable
{
    private Effect? _effect;

    public static string Read(string name)
    {
        using var stream = typeof(Shader).Assembly.GetManifestResourceStream("Shaders/" + name)
            ?? throw new InvalidOperationException($"The shader '{name}' is not part of the program.");
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    private Effect Effect => _effect ??= new Effect(device, file.Write());

    /// <summary>
    /// Both matrix types keep the same element order, so nothing is transposed here.
    /// </summary>
    public void Set(string name, in Matrix4x4 value) => Effect.Parameters[name].SetValue(new Microsoft.Xna.Framework.Matrix(
        value.M11, value.M12, value.M13, value.M14,
        value.M21, value.M22, value.M23, value.M24,
        value.M31, value.M32, value.M33, value.M34,
        value.M41, value.M42, value.M43, value.M44));

    public void Set(string name, Vector4 value) =>
        Effect.Parameters[name].SetValue(new Microsoft.Xna.Framework.Vector4(value.X, value.Y, value.Z, value.W));

    public void Set(string name, Texture2D texture) => Effect.Parameters[name].SetValue(texture);

    /// <summary>Makes the next drawing calls use the programs with the values of now.</summary>
    public void Apply() => Effect.Techniques[0].Passes[0].Apply();

    /// <summary>
    /// Asks the field, not the property: a shader that was never used must not build its effect
    /// now.
    /// </summary>
    public void Dispose() => _effect?.Dispose();
}
