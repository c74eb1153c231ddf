/*
 * Holds the element that a target must have, parsed from the element's XmlEnum name.
 */
using GameCore.HerosGameCore;

namespace GameCore.BattleGameCore;

public class AiCondTargetElement : IAiCond
{
    public readonly HeroElement Element;

    public AiCondTargetElement(string element) => IsValid = HeroElements.TryParseFromXmlEnumName(element, out Element);

    public bool IsValid { get; }
}
