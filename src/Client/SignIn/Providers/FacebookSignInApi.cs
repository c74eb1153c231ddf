/*
 * Refuses sign-in and binding through its base class, with this message.
 */
namespace Vyr.SignIn;

public sealed class FacebookSignInApi() : PhoneSignInApi(ThirdPartySignInPlatform.Facebook, "Facebook sign-in works on phones only.");
