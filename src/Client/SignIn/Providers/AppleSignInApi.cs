using System.Security.Cryptography;

namespace Vyr.SignIn;

public sealed class AppleSignInApi() : PhoneSignInApi(ThirdPartySignInPlatform.Apple, "Apple SignIn Only Support This Platform.")
{
    private const string NonceLetters = "0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._";

    /// <summary>A text that nobody can foresee, which ties a provider's answer to one attempt.</summary>
    public static string GenerateRandomString(int length) => length > 0
        ? RandomNumberGenerator.GetString(NonceLetters, length)
        : throw new ArgumentException("Expected nonce to have positive length");
}
