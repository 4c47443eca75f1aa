namespace Game;

/// <summary>Everything that anybody has to say, by speaker and map.</summary>
public enum Dialogues
{
    Zeduvovavev_W1,
    Axeman_W1,
    Fisher_W1,
    Angel_W1,
    Canteen_W1,
    Apple_W1,
    Musician_W3,
    Canteen_W2,
    Gingerbread_W2,
    Juggler_W2,
    Arcade_W2,
    Quartet_W2,
    LostBarber_W2,
    Queen_R1,
    Queen_R2,
    Queen_W3,
    Scholar_W2,
    Tetragon_W2,
    Zeduvovavev_W2,
    Composer_W3,
    Zozodire_W1,
    Zozodire_W2,
    Pacifist_W3,
    Professional_W3,
    Pirate_W3,
    Zeduvovavev_W3,
}
