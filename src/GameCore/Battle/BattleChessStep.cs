/*
 * Turns one recorded action into a line of text and back. ToString writes the line, and the text
 * constructor takes it apart with the pattern of Form, so the two must change together.
 * BattleAllChessData joins these lines with "#" and splits them there again, which is why the form
 * must contain no "#" or ";".
 */
using System.Text.RegularExpressions;
using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>One action of a recorded battle.</summary>
public partial class BattleChessStep : ProtocolBase
{
    public int nIndex;
    public Guid UnitGID;
    public int movePosX;
    public int movePosY;
    public uint uSkill;
    public int targetPosX;
    public int targetPosY;

    public BattleChessStep()
    {
    }

    /// <summary>Reads the text form; the step stays blank when it is none.</summary>
    public BattleChessStep(string text)
    {
        // When the text does not match, the groups are empty, so the first TryParse below fails
        // and no exception is thrown.
        var numbers = Form().Match(text).Groups;
        // Everything is read into locals first, so a number that overflows or a bad Guid leaves
        // all fields blank instead of half filled. The target comes before the skill, as in the
        // text.
        if (!int.TryParse(numbers[1].ValueSpan, out var index) || !Guid.TryParse(numbers[2].ValueSpan, out var unit)
            || !int.TryParse(numbers[3].ValueSpan, out var moveX) || !int.TryParse(numbers[4].ValueSpan, out var moveY)
            || !int.TryParse(numbers[5].ValueSpan, out var targetX) || !int.TryParse(numbers[6].ValueSpan, out var targetY)
            || !uint.TryParse(numbers[7].ValueSpan, out var skill))
            return;
        (nIndex, UnitGID, uSkill) = (index, unit, skill);
        (movePosX, movePosY, targetPosX, targetPosY) = (moveX, moveY, targetX, targetY);
    }

    public override string ToString() => $"{nIndex}-{UnitGID}-({movePosX},{movePosY})->({targetPosX},{targetPosY}) - {uSkill}";

    /// <summary>
    /// Example: "3-", a Guid of 36 characters, then "-(1,2)-&gt;(4,5) - 101" gives index 3, a move
    /// to (1,2), target (4,5) and skill 101. The Guid group takes any mix of hex digits and
    /// hyphens; Guid.TryParse decides whether it is one.
    /// </summary>
    [GeneratedRegex(@"^(-?\d+)-([0-9a-fA-F-]{36})-\((-?\d+),(-?\d+)\)->\((-?\d+),(-?\d+)\) - (\d+)$")]
    private static partial Regex Form();
}
