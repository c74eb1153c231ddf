namespace Vyr.Runtime;

/// <summary>The ids of texts that several classes show. A text that only one shows is named there.</summary>
public static class SharedStrings
{
    public const uint AnswerLost = 117;
    public const uint TooSoon = 512;
    public const uint Block = 521;
    public const uint Unblock = 523;
    public const uint SecretAreaClosed = 715;
    public const uint OpensWithStory = 716;
    public const uint OpensLater = 717;
    public const uint ArenaClosed = 719;
    public const uint WinFirst = 722;
    public const uint KeepThese = 2344;
    public const uint TooManyBadges = 2424;
    public const uint NameForbidden = 3336;
    public const uint NameLength = 3338;
    public const uint NotEnoughFragments = 4105;
}
