using Vyr.Tools.Licences;

// Writes the licences of others' work into one text, each once, below the names of all that it is for:
//   dotnet run --project tools/licences -- LIST TEXT
// The list holds the paths of all files that players get; building the game for them leaves it.
var texts = File.ReadLines(args[0]).Select(Package.FindFolder).OfType<string>().Distinct().Select(Package.Read)
    .Append(new Package("The fonts", [File.ReadAllText("src/Engine/Text/Fonts/LICENSE.txt")]))
    .SelectMany(package => package.Licences, (package, licence) => (package.Name, Licence: licence.ReplaceLineEndings().Trim()))
    .GroupBy(text => text.Licence, text => text.Name)
    .Select(text => $"{string.Join('\n', text)}\n\n{text.Key}\n");
File.WriteAllText(args[1], string.Join($"\n{new string('=', 80)}\n\n",
    texts.Prepend("The game contains the work of others. Each licence stands below the names of what it is for.\n")));
