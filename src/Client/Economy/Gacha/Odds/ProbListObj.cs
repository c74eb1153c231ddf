/*
 * Renders a ProbListData line by its Title, which decides between heading, rarity summary and
 * hero. Every call sets all parts, blanks included, so a cell used again for another line keeps
 * nothing of the last one.
 */
using System.Globalization;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Economy;

/// <summary>One line of the odds list, whatever kind it is.</summary>
public sealed class ProbListObj : Component
{
    [Wired] private Atlas IconAtlas = null!;
    [Wired] private SceneObject m_BG = null!;
    [Wired] private Text m_TitleText = null!;
    [Wired] private Image m_TitlePic = null!;
    [Wired] private Image m_AttrPic = null!;
    [Wired] private Text m_CommentName = null!;
    [Wired] private Text m_CommentProb = null!;
    [Wired] private Text m_Another = null!;

    public void SetProbListObj(ProbListData line)
    {
        // Titles such as SSRTitle are not headings: they carry a share and get the background, as
        // heroes do.
        var isHeading = line.Title is "First" or "Comment" or "Empty" || line.Title.EndsWith("Pic", StringComparison.Ordinal);
        m_BG.Active = !isHeading;
        m_TitleText.Content = line.Title is "First" or "Comment" ? line.pMessage : "";
        m_TitlePic.SetImage(IconAtlas[RarityOf(line.Title)], isResize: false);
        m_AttrPic.SetImage(IconAtlas[line.hero?.ElementPicName()], isResize: false);
        m_CommentName.Content = line.hero?.FullName ?? "";
        m_Another.Content = isHeading ? "" : line.pMessage;
        // A chance of 0.015 becomes 1.5%. Seven significant digits hide float noise, and the
        // invariant culture keeps the point as decimal separator.
        m_CommentProb.Content = isHeading ? "" : (line.fProb * 100).ToString("G7", CultureInfo.InvariantCulture) + "%";
    }

    private static string? RarityOf(string title) => title switch
    {
        "SSRPic" or "SSRTitle" => "herorare_4",
        "SRPic" or "SRTitle" => "herorare_3",
        "RPic" or "RTitle" => "herorare_2",
        "NPic" => "herorare_1",
        _ => null,
    };
}
