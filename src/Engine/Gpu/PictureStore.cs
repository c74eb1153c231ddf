using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>
/// Brings pictures to the GPU when they are first drawn. Small ones share pages, so that whole windows, texts included,
/// are drawn in one call. What was not seen for a while gives its room back and comes again when it is needed.
/// </summary>
internal sealed class PictureStore(GraphicsDevice device) : IDisposable
{
    /// <summary>Half and quarter sizes are kept too, so that pictures shrink without flicker.</summary>
    public const int SmallerLevels = 2;

    /// <summary>What was not drawn for so many frames leaves the GPU.</summary>
    public const long FramesUnseen = 30 * 60;

    /// <summary>Keeps slanted surfaces sharp. Without a GPU, that takes twice the time and blurs letters.</summary>
    public static readonly TextureFilter BestFilter = FrameTarget.IsCostly ? TextureFilter.Linear : TextureFilter.Anisotropic;

    // Large ones take their time: the first pictures should come soon, and no later one hold up its frame.
    private const int FirstPages = 2, FirstPageWidth = 1024, PageWidth = 2048, PageHeight = 1024;
    private const int LargestShared = 640;
    private const int MostPages = 12;
    private const int RowsAtOnce = 64;
    private const int ComingAtOnce = 2;

    // Copies of the outermost pixels around each picture: smaller levels mix blocks of this size.
    private const int Margin = 1 << SmallerLevels;

    private readonly List<TexturePage> _pages = [];
    private readonly List<TexturePage> _single = [];
    private readonly PixelBlock _block = new();
    private long _frame;

    /// <summary>For textures that repeat over a surface.</summary>
    public SamplerState Repeating { get; } = new()
    {
        Filter = BestFilter,
        MaxAnisotropy = 16,
        AddressU = TextureAddressMode.Wrap,
        AddressV = TextureAddressMode.Wrap,
        MaxMipLevel = SmallerLevels,
    };

    public long Pixels => _pages.Concat(_single).Sum(page => (long)page.Texture.Width * page.Texture.Height);

    public PictureSlot Get(Picture picture)
    {
        if (picture.DrawingData is not PictureSlot { IsValid: true } slot)
            picture.DrawingData = slot = Bring(picture);
        else if (slot.Version != picture.Version)
            UploadAlone(picture, slot.Texture, RowsAtOnce);
        slot.Version = picture.Version;
        slot.Page.LastFrame = _frame;
        return slot;
    }

    /// <summary>The picture in a texture of its own, which can repeat.</summary>
    public Texture2D GetAlone(Picture picture)
    {
        if (picture.RepeatingData is not PictureSlot { IsValid: true } slot)
            picture.RepeatingData = slot = BringAlone(picture, hasSmaller: true);
        slot.Page.LastFrame = _frame;
        return slot.Texture;
    }

    public void BeginFrame()
    {
        _frame++;
        for (var i = 0; i < ComingAtOnce && Picture.Coming.TryDequeue(out var picture); i++)
            Get(picture);
        if (_frame % 60 != 0)
            return;
        for (var i = _single.Count - 1; i >= 0; i--)
        {
            if (_frame - _single[i].LastFrame < FramesUnseen)
                continue;
            _single[i].Dispose();
            _single.RemoveAt(i);
        }
    }

    /// <summary>Gives all room back; what is still drawn comes again.</summary>
    public void Clear()
    {
        foreach (var page in _pages.Concat(_single))
            page.Dispose();
        _pages.Clear();
        _single.Clear();
    }

    public void Dispose()
    {
        Clear();
        Repeating.Dispose();
    }

    private PictureSlot Bring(Picture picture)
    {
        if (picture.Version > 0 || picture.Width > LargestShared || picture.Height > LargestShared)
            return BringAlone(picture, hasSmaller: false);
        var (width, height) = (Whole(picture.Width) + 2 * Margin, Whole(picture.Height) + 2 * Margin);
        var (page, x, y) = FindRoom(width, height);
        _block.Fill(picture, Margin, width, height);
        Upload(page.Texture, x, y);
        return new PictureSlot(page, x + Margin, y + Margin);
    }

    /// <param name="hasSmaller">Backgrounds and portraits are never seen so small that they need smaller levels.</param>
    private PictureSlot BringAlone(Picture picture, bool hasSmaller)
    {
        var page = new TexturePage(NewTexture(picture.Width, picture.Height, hasSmaller));
        _single.Add(page);
        // In strips, unless all of it is needed to make smaller levels: large blocks of fresh memory are slow.
        UploadAlone(picture, page.Texture, hasSmaller ? picture.Height : RowsAtOnce);
        return new PictureSlot(page, 0, 0);
    }

    private void UploadAlone(Picture picture, Texture2D texture, int height)
    {
        for (var top = 0; top < picture.Height; top += height)
        {
            _block.Fill(picture, 0, picture.Width, Math.Min(height, picture.Height - top), top);
            Upload(texture, 0, top);
        }
    }

    private (TexturePage Page, int X, int Y) FindRoom(int width, int height)
    {
        foreach (var page in _pages)
        {
            if (page.TryPlace(width, height, out var x, out var y))
                return (page, x, y);
        }

        var fresh = _pages.MinBy(page => page.LastFrame);
        if (_pages.Count < MostPages || fresh!.LastFrame >= _frame - 1)
        {
            var wide = _pages.Count < FirstPages ? FirstPageWidth : PageWidth;
            _pages.Add(fresh = new TexturePage(NewTexture(wide, PageHeight, hasSmaller: true)));
        }
        else
        {
            fresh.Empty();
        }

        fresh.TryPlace(width, height, out var left, out var top);
        return (fresh, left, top);
    }

    private void Upload(Texture2D texture, int x, int y)
    {
        for (var level = 0; level <= Math.Min(SmallerLevels, texture.LevelCount - 1); level++)
        {
            if (level > 0)
                _block.Halve();
            var area = new Rectangle(x >> level, y >> level, _block.Width, _block.Height);
            texture.SetData(level, area, _block.Pixels, 0, _block.Width * _block.Height * 4);
        }
    }

    private Texture2D NewTexture(int width, int height, bool hasSmaller)
    {
        var texture = new Texture2D(device, width, height, hasSmaller, SurfaceFormat.Color);
        // A new texture takes the place of one that the graphics library still believes to be there: of a picture or a
        // mask, which would then show the wrong thing. What is forgotten is put in place anew.
        for (var place = 0; place <= Batch.MaskPlace; place++)
            device.Textures[place] = null;
        return texture;
    }

    private static int Whole(int size) => (size + Margin - 1) / Margin * Margin;
}
