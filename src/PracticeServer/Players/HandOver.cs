using System.Security.Cryptography;

namespace PracticeServer.Players;

/// <summary>What moves an account to another device: a code that is shown, and a password of which only a digest is kept.</summary>
public class HandOver
{
    private const int SaltSize = 16;
    private const int DigestSize = 32;
    private const int Rounds = 100_000;

    // Letters and digits that are not mistaken for one another.
    private const string CodeCharacters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";
    private const int CodeLength = 10;

    public string Code = "";
    public string Salt = "";
    public string Digest = "";

    public void SetPassword(string password)
    {
        if (Code.Length == 0)
            Code = RandomNumberGenerator.GetString(CodeCharacters, CodeLength);
        Salt = Convert.ToHexString(RandomNumberGenerator.GetBytes(SaltSize));
        Digest = GetDigest(password);
    }

    /// <summary>The code has capitals only, so that it can be read out and written down; how it is typed doesn't matter.</summary>
    public bool Matches(string code, string password) =>
        Code.Length > 0 && Code.Equals(code.Trim(), StringComparison.OrdinalIgnoreCase)
        && CryptographicOperations.FixedTimeEquals(Convert.FromHexString(Digest), Convert.FromHexString(GetDigest(password)));

    private string GetDigest(string password) =>
        Convert.ToHexString(Rfc2898DeriveBytes.Pbkdf2(password, Convert.FromHexString(Salt), Rounds, HashAlgorithmName.SHA256, DigestSize));
}
